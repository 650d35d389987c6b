using System.Collections;

namespace kvo.client.battle;

/// <summary>The way back: to the page from which the player came, or to the quest that he has just opened.</summary>
public sealed partial class GameScene
{
    void GoHome(eGamePhase phase)
    {
        if (IsReplay)
            HomeScene.BackHomeData = new HomeStateController.StateCmd(HomeStateController.AddState.OpenBattleLog);
        // On his first ways the player is led from the plain home.
        else if (TutorialManager.Instance.IsEndTutorial) HomeScene.BackHomeData ??= PageAfter(phase);

        var stories = TellsStoryAfter(phase) ? StoryDataBase.Instance.GetScenarios(Quest.BtlAfterStory) : [];
        StartRoutine(LeaveWhenPossible(() =>
        {
            if (stories.Count > 0) StandAdvScene.CallGameAdv(stories, MoveOn, isBgmRestart: false);
            else MoveOn();
        }));
    }

    /// <summary>Home, or into the next battle of the tutorial.</summary>
    static void MoveOn() => TutorialManager.Instance.AddUnitAfterBattle(static () =>
    {
        if (!TutorialManager.Instance.MoveNextScene()) SceneChanger.Instance.MoveScene(SceneType.Home);
    });

    /// <summary>Golden doors end their story with the rare ability that they give.</summary>
    bool TellsStoryAfter(eGamePhase phase) => m_boot.playScenario && phase == eGamePhase.Victory
        && (Quest.Category != eQuestCategory.PremiumDungeon || Quest.IsAcquiredUniqueSubSkill());

    /// <summary>A change of scenes that still runs would refuse another one.</summary>
    static IEnumerator LeaveWhenPossible(Action leave)
    {
        while (SceneChanger.Instance.IsChanging) yield return null;
        leave();
    }

    QuestStateController.StateCmd PageAfter(eGamePhase phase)
    {
        if (Quest.Category == eQuestCategory.BossChallenge) return new(Quest.Category);

        bool isFirstWin = phase == eGamePhase.Victory && QuestDataBase.Instance.GetDataFromId(Quest.Id).ClearCount == 1;
        if (!isFirstWin || UserData.Instance.IsUnitEquipTransQuest(Quest.Id))
            return new(Quest.Id, redirectToDeck: false);

        var opened = QuestDataBase.Instance.GetNeedQuests(Quest.Id, Quest.Category).Select(static quest => quest.Id);
        int next = opened.DefaultIfEmpty(Quest.Id).Min();
        // It stays chosen for whoever goes elsewhere first: it may stand alone in a new chapter.
        cSaveUtl.Save(next, cSaveUtl.SaveKind.SelectQuest);
        return new(next, redirectToDeck: false);
    }
}
