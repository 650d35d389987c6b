namespace kvo.client.quest;

/// <summary>The last page before a battle: the player looks at his team and sets off.</summary>
/// <remarks><c>.Start.cs</c> holds what has to be right before the server opens the battle.</remarks>
public sealed partial class cQuestSortie : WindowCreatePage
{
    const string TemplatePath = "UI/Quest/Quest_StandbySortie.prefab";

    [Template] Button m_sortieButton = null!;
    [Template] HomeSummonIconController m_units = null!;

    cQuestSelectStateData m_stateData = new();

    /// <param name="backAction">Comes when the player turns back.</param>
    public static void Open(cQuestSelectStateData stateData, Action? backAction) =>
        WindowPageManager.Instance.CreateWindowAsync<cQuestSortie>(TemplatePath, page =>
        {
            page.Setup(stateData);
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

    public void Setup(cQuestSelectStateData stateData)
    {
        m_stateData = stateData;
        KeepHomeFrame();
        SetHideBehind(true);
        ShowTeam();
        AddFinishOpenFunction(GuideBeginners);
    }

    void GuideBeginners()
    {
        var tutorial = TutorialManager.Instance;
        tutorial.PointOnWayToQuest(m_sortieButton, eMessage.TUTORIAL_QUEST_4_START, eMessage.TUTORIAL_QUEST_5_START);
        tutorial.AfterTutorialUnlockRental((key, helpId) =>
            tutorial.UpdateAfterTutorialBrowsing(key, () => WindowPageHelp.Open(helpId)));
    }

    /// <summary>The header stays as it is, the footer makes room.</summary>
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

    void ShowTeam()
    {
        m_units.Setup(eHomeScrollViewType.Normal, null);
        m_units.SetData(new HomeSummonIconController.AddInfo
        {
            IconTypes = [eIconType.DeckUnit],
            IconData = Deck.GetSlots().Select(GameDataFactory.Instance.CreatePossUnitFromInvId).OfType<PlayerData>()
                .Select(static unit => new cIconKeysDataUnit(eIconType.DeckUnit, unit, unit.Id)),
        });
    }
}
