namespace kvo.client.quest;

/// <summary>The last page before a battle: the player checks the team and begins the quest.</summary>
/// <remarks><c>.Start.cs</c> checks everything before the server begins the quest.</remarks>
public sealed partial class cQuestSortie : WindowCreatePage
{
    const string TemplatePath = "UI/Quest/Quest_StandbySortie.prefab";

    [Template] Button m_sortieButton = null!;
    [Template] IDeckView m_deckView = null!;
    int m_questId;
    bool m_isPlayStory;

    /// <param name="isPlayStory">Whether the quest's stories are told again although the player knows them.</param>
    /// <param name="backAction">Called when the player goes back.</param>
    public static void Open(QuestData quest, bool isPlayStory, Action? backAction) =>
        WindowPageManager.Instance.CreateWindowAsync<cQuestSortie>(TemplatePath, page =>
        {
            page.Setup(quest, isPlayStory);
            if (backAction != null)
                page.SetBackAction(() =>
                {
                    page.AddFinishCloseFunction(backAction);
                    page.Close();
                    return true;
                });
            WindowPageManager.Instance.OpenPage(
                page, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.State);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    public void Setup(QuestData quest, bool isPlayStory)
    {
        (m_questId, m_isPlayStory) = (quest.Id, isPlayStory);
        KeepHomeFrame();
        m_deckView.Setup(quest);
        SetHideBehind(true);
        AddFinishOpenFunction(GuideBeginners);
    }

    /// <summary>Keeps the header as it is, and hides the footer.</summary>
    void KeepHomeFrame()
    {
        if (SceneChanger.Instance.GetNowScene() is not HomeScene home) return;

        var header = home.Header.NowHeaderType;
        AddOnEnableFunction(() =>
        {
            home.Header.MotionPlayerZone(header);
            home.Footer.PlayShowAnimation(false);
        });
        AddOnDisableFunction(() => home.Header.MotionPlayerZone(cHeader.HeaderType.None));
        AddStartCloseFunction(() =>
        {
            home.Header.MotionPlayerZone(header);
            home.Footer.PlayShowAnimation(true);
        });
    }

    void GuideBeginners()
    {
        var tutorial = TutorialManager.Instance;
        tutorial.PointOnWayToQuest(m_sortieButton, eMessage.TUTORIAL_QUEST_4_START, eMessage.TUTORIAL_QUEST_5_START);
        tutorial.AfterTutorialUnlockRental((key, helpId) =>
            tutorial.UpdateAfterTutorialBrowsing(key, () => WindowPageHelp.OpenUnasked(helpId)));
    }
}
