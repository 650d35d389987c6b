/*
 * Builds one tab per chapter and refills a single quest list whenever a chapter is chosen. Setup
 * reads m_category for the tabs and the opener's text, so a category given to SetCategory counts
 * only if it comes first. A press on a tab and the opening of the page both lead through
 * SelectChapter to ExecUpdateQuestView, which swaps the list, the selected quest and the
 * landscape.
 */
using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// Quests by chapters: the story, easy and hard, daily and special ones. Behind the list the chapter's landscape is
/// shown.
/// </summary>
/// <remarks><c>.Guides.cs</c> holds what new players are told here.</remarks>
public sealed partial class cQuestStatePageMain : cQuestStatePageBase
{
    /// <summary>The row of the table of header titles.</summary>
    const int HardTitle = 128;

    /// <summary>Copied for each chapter's tab.</summary>
    [Template] cQuestSectionToggleButton m_sectionButton = null!;
    [Template] cToggleButtonGroup m_tab = null!;
    [Template] eQuestCategory m_category;
    [Template] StandingPicture? m_standingPicture = null;
    [Template] ImageView m_place = null!;

    /// <summary>Says what has to be done before the first quest opens.</summary>
    [Template] SceneObject m_empty = null!;

    /// <summary>
    /// One object serves all chapters: its quest array is replaced and the object handed to the
    /// list again.
    /// </summary>
    readonly QuestViewController.AddInfo m_placementData = new();
    /// <summary>
    /// Keyed by chapter id. It keeps a chapter from getting two tabs, and its count decides whether
    /// m_empty is shown.
    /// </summary>
    readonly Dictionary<int, cQuestSectionToggleButton> m_chapterTabData = [];

    public override void SetCategory(eQuestCategory category)
    {
        m_category = category;
        if (category == eQuestCategory.StoryHard) HeaderCustomID = HardTitle;
    }

    public override void Setup(int chapterId, int questId, cHeader? header)
    {
        m_tab.SetPressEvent(chapter => SelectChapter(chapter, selectQuestId: 0, isPlayAnimation: true));
        SetupChapterTab();
        // Needs the tabs from SetupChapterTab, since it counts them.
        m_empty.IsActive = m_chapterTabData.Count == 0;
        if (QuestDataBase.Instance.FindOpener(m_category) is > 0 and var opener)
            m_empty.GetBelow<TextLabel>()!.Text = eMessage.CHAPTER_CLEAR_UNLOCK_CONDITION.OpenedBy(opener);
        // A chapter without a tab is not scrolled to, but its quests are still looked up.
        AddStartOpenFunction(() =>
        {
            m_tab.Select(chapterId);
            if (m_chapterTabData.TryGetValue(chapterId, out var tab)) m_tab.Get<ScrollView>()?.Reveal(tab.Place);
            SelectChapter(chapterId, questId, isPlayAnimation: false);
            CreateUnitStandingPicture(Guide.ResourceId, m_standingPicture);
        });
        AddFinishOpenFunction(GuideBeginners);
        PlacementQuestIcon(m_placementData);
    }

    void SetupChapterTab()
    {
        var quests = QuestDataBase.Instance;
        foreach (var chapter in quests.GetQuestChapterData(quests.GetListedQuests(m_category, chapter: null)))
        {
            // A second entry with the same id would otherwise add another tab and replace the
            // first in the dictionary.
            if (m_chapterTabData.ContainsKey(chapter.id)) continue;

            var tab = m_sectionButton.Object.Copy().Get<cQuestSectionToggleButton>()!;
            tab.Object.IsActive = true;
            tab.SetupChapter(chapter, quests.GetAchievementRateChapterNormal(m_category, chapter.id));
            m_chapterTabData[chapter.id] = tab;
            m_tab.Add(tab, chapter.id, asChild: true);
        }
        // Only the copies are to be seen, so the pattern is hidden even when there are no
        // chapters.
        m_sectionButton.Object.IsActive = false;
    }

    /// <param name="selectQuestId">0 for the chapter's first quest, which is the last one in the list.</param>
    void SelectChapter(int chapter, int selectQuestId, bool isPlayAnimation) =>
        CanvasManager.Instance.StartRoutine(ExecUpdateQuestView(chapter, selectQuestId, isPlayAnimation));

    /// <summary>
    /// Runs on the CanvasManager rather than on this page, so the page may be gone after the wait;
    /// hence the check of IsAlive. Without animation nothing is waited for.
    /// </summary>
    IEnumerator ExecUpdateQuestView(int chapter, int selectQuestId, bool isPlayAnimation)
    {
        var animation = isPlayAnimation ? m_animation : null;
        if (animation != null)
        {
            animation.Play("Hide");
            yield return null;
            yield return new WaitForAnimation(animation, 0);
            if (!IsAlive) yield break;
        }
        m_quests = [.. QuestDataBase.Instance.GetListedQuests(m_category, chapter)];
        m_placementData.QuestDataArray = m_quests;
        // With the ids 103, 102, 101 in the list, 0 picks 101 and 102 picks itself. An id that
        // isn't listed gives null, and then nothing is selected.
        m_selectedQuest = selectQuestId == 0
            ? m_quests.LastOrDefault()
            : m_quests.Find(quest => quest.Id == selectQuestId);
        m_scrollView?.SetData(m_placementData);
        if (m_selectedQuest != null) m_scrollView?.Select(m_selectedQuest);
        ShowPlace(chapter);
        animation?.Play("Show");
    }

    void ShowPlace(int chapter)
    {
        // The name "forest" leads to Bg/bg_forest/bg_forest.png. An unknown chapter or an empty
        // name leaves the former picture.
        if (QuestDataBase.Instance.GetQuestChapterData(chapter)?.bg_resources is { Length: > 0 } name)
            cImageUtl.LoadStockOfImageSprite(m_place, $"Bg/bg_{name}/bg_{name}.png");
    }
}
