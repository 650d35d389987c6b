namespace kvo.client.flow;

/// <summary>
/// A quest in a list, with its cost and the player's result. In long lists a row is used for several quests.
/// </summary>
public class cQuestContent : Component
{
    [Template] TextLabel m_name = null!;
    [Template] QuestStar[] m_starts = [];
    [Template] cQuestClearStatus m_clearStatus = null!;

    /// <summary>The cost in stamina or keys.</summary>
    [Template] TextLabel m_stamina = null!;
    [Template] ImageView m_staminaImage = null!;
    [Template] ImageView m_keyImage = null!;

    /// <summary>Names what the player lacks: a character whom the quest is about, or a level.</summary>
    [Template] SceneObject m_battleMember = null!;
    [Template] TextLabel m_questCharaName = null!;
    [Template] SceneObject[] m_select = [];
    [Template] SceneObject[] m_unSelect = [];
    [Template] TextLabel? m_recommendLevelText = null;
    [Template] Button m_button = null!;
    string m_itemImagePath = "";

    public Button Button => m_button;
    public cQuestContentData Data { get; private set; } = null!;
    public Action<cQuestContentData>? OnQuestStartAction { get; set; }

    public virtual void Setup(cQuestContentData data)
    {
        Data = data;
        var quest = data.Data;
        m_name.Text = quest.Name;
        QuestStar.Show(m_starts, quest.Rank);
        m_clearStatus.Setup(!quest.IsPlayed, quest.IsClear && !quest.IsComplete, quest.IsComplete);
        cTextUtl.SetText(m_recommendLevelText, quest.RecommendLevel);
        SetupChallengeCost(quest);
        UpdateSelect();
        string? missing = QuestCondition.Missing(quest);
        m_battleMember.IsActive = missing != null;
        m_questCharaName.Text = missing ?? "";
    }

    public void UpdateSelect()
    {
        foreach (var part in m_select) part.IsActive = Data.Selected;
        foreach (var part in m_unSelect) part.IsActive = !Data.Selected;
    }

    public void OnContentButton() => OnQuestStartAction?.Invoke(Data);

    protected virtual void SetupChallengeCost(QuestData quest)
    {
        cTextUtl.SetText(m_stamina, quest.mana);
        string? key = quest.ConsumptionItem?.IconPath;
        m_staminaImage.Object.IsActive = key == null;
        m_keyImage.Object.IsActive = key != null;
        if (key == null || key == m_itemImagePath) return;

        m_itemImagePath = key;
        cImageUtl.LoadStockOfImageSprite(m_keyImage, key);
    }
}
