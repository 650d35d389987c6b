namespace kvo.client.flow;

/// <summary>
/// A list of quests of any length. One quest is selected; a tap selects another one and tells the page.
/// </summary>
public sealed class QuestViewController : Component
{
    /// <summary>The quests of a list, and the action of a tap.</summary>
    public sealed class AddInfo
    {
        public IEnumerable<QuestData> QuestDataArray = [];
        public Action<cQuestContentData>? QuestStartAction;
    }

    [Template] cRecycleScroll m_scroll = null!;

    /// <summary>The usual row; copied for each entry.</summary>
    [Template] cQuestContent m_scrollContentOrigin = null!;

    /// <summary>The size of a row, with the gap below it.</summary>
    [Template] Vector2 m_rowSize = cQuestContentData.DEFAULT_ICON_SIZE;

    readonly List<cQuestContent> m_contents = [];

    /// <summary>Rows that aren't used at the moment, by their kind.</summary>
    readonly Dictionary<Type, Stack<cQuestContent>> m_contentCacheDict = [];
    List<cQuestContentData> m_questData = [];
    AddInfo m_nowPlacementData = new();
    Func<QuestData, cQuestContent?>? m_contentOriginGetter;

    public bool CanShift => m_questData.Count > 1;

    /// <param name="contentOriginGetter">Returns the row to copy for a quest that needs a special one.</param>
    public void Setup(Func<QuestData, cQuestContent?>? contentOriginGetter)
    {
        m_scrollContentOrigin.Object.IsActive = false;
        m_contentOriginGetter = contentOriginGetter;
        m_scroll.OnUpdateNode += OnUpdateNode;
        m_scroll.OnCompleteUpdateNode += HideRowsFrom;
    }

    public void SetData(AddInfo data)
    {
        m_nowPlacementData = data;
        m_questData = [.. data.QuestDataArray.Select(quest => new cQuestContentData(quest, m_rowSize))];
        m_scroll.SetScrollPos(0f, 1f);
        m_scroll.Setup(m_questData);
    }

    /// <summary>Updates all rows after a change of the player's results or rank. The list doesn't move.</summary>
    public void Refresh()
    {
        m_questData = [.. m_questData.Select(node =>
            new cQuestContentData(QuestDataBase.Instance.GetDataFromId(node.Data.Id), m_rowSize)
            {
                Selected = node.Selected
            })];
        m_scroll.Setup(m_questData);
    }

    /// <summary>Selects a quest and scrolls to it. Quests that were selected before stay selected.</summary>
    public void Select(QuestData quest)
    {
        int index = m_questData.FindIndex(node => node.Data.Id == quest.Id);
        if (index < 0) return;

        m_questData[index].Selected = true;
        ShowSelection();
        // The row above stays visible, because it holds the next quest after a victory.
        m_scroll.ScrollTo(m_questData[Math.Max(0, index - 1)]);
    }

    public void AllUnSelect()
    {
        foreach (var node in m_questData) node.Selected = false;
        ShowSelection();
    }

    /// <summary>
    /// Selects all quests that can be played, for lists in which the selection has no other meaning.
    /// </summary>
    public void SetAllUnlockedSelected()
    {
        foreach (var node in m_questData) node.Selected = node.Data.IsUnlocked;
        ShowSelection();
    }

    public QuestData? FirstSelect()
    {
        AllUnSelect();
        if (m_questData.FirstOrDefault()?.Data is not { } first) return null;

        Select(first);
        return first;
    }

    /// <summary>The row that shows the quest at the moment.</summary>
    public cQuestContent? FindQuestContent(QuestData quest) =>
        m_contents.Find(row => row.Object.IsActive && row.Data.Data.Id == quest.Id);

    /// <summary>
    /// Selects the quest that lies this many places further. The first one follows the last. Null when the quest isn't
    /// in the list.
    /// </summary>
    public QuestData? GetShiftData(QuestData currentData, int shift)
    {
        int index = m_questData.FindIndex(node => node.Data.Id == currentData.Id);
        if (index < 0) return null;

        int next = index + shift;
        var quest = m_questData[next < 0 ? m_questData.Count - 1 : next >= m_questData.Count ? 0 : next].Data;
        AllUnSelect();
        Select(quest);
        return quest;
    }

    void OnQuestStart(cQuestContentData node)
    {
        foreach (var other in m_questData) other.Selected = other == node;
        ShowSelection();
        m_nowPlacementData.QuestStartAction?.Invoke(node);
    }

    void ShowSelection()
    {
        foreach (var row in m_contents) row.UpdateSelect();
    }

    void OnUpdateNode(bool isVisible, IRecycleScrollNode node, Vector2 position, int index)
    {
        if (!isVisible) return;

        var quest = (cQuestContentData)node;
        var row = TakeRow(m_contentOriginGetter?.Invoke(quest.Data) ?? m_scrollContentOrigin, index);
        row.Setup(quest);
        row.Object.IsActive = true;
        var half = m_rowSize * 0.5f;
        cTransformUtl.SetLocalPositionXY(row.Place, position + new Vector2(half.X, -half.Y));
    }

    /// <summary>Returns the row for a position, or a new one if that is of the wrong kind.</summary>
    cQuestContent TakeRow(cQuestContent origin, int index)
    {
        if (index < m_contents.Count)
        {
            if (m_contents[index].GetType() == origin.GetType()) return m_contents[index];

            m_contents[index].Object.IsActive = false;
            CacheOf(m_contents[index].GetType()).Push(m_contents[index]);
            return m_contents[index] = CacheOf(origin.GetType()).TryPop(out var idle) ? idle : Create(origin);
        }
        m_contents.Add(CacheOf(origin.GetType()).TryPop(out var waiting) ? waiting : Create(origin));
        return m_contents[index];
    }

    cQuestContent Create(cQuestContent origin)
    {
        var row = origin.Object.Copy(m_scroll.GetContent()).Get<cQuestContent>()!;
        row.OnQuestStartAction = OnQuestStart;
        return row;
    }

    Stack<cQuestContent> CacheOf(Type kind) =>
        m_contentCacheDict.TryGetValue(kind, out var cache) ? cache : m_contentCacheDict[kind] = [];

    void HideRowsFrom(int index)
    {
        for (int i = index; i < m_contents.Count; i++) m_contents[i].Object.IsActive = false;
    }
}
