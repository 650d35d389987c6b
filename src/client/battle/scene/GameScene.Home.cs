using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The way back after a battle: to the page from which the player came, or to a quest that has just been opened.
/// </summary>
public sealed partial class GameScene
{
    void GoHome(eGamePhase phase)
    {
        if (IsReplay)
            HomeScene.BackHomeData = new HomeStateController.StateCmd(HomeStateController.AddState.OpenBattleLog);
        else
        {
            var page = PageAfter(phase);
            // During the tutorial the way back always leads to the plain home.
            if (TutorialManager.Instance.IsEndTutorial) HomeScene.BackHomeData ??= page;
        }

        StartRoutine(LeaveWhenPossible(() => TellStoryAfter(phase, MoveOn)));
    }

    /// <summary>Does what belongs to a victory before the player fights again, without coming home first.</summary>
    internal void FinishVictory(Action fightAgain)
    {
        RememberOpenedQuest(eGamePhase.Victory);
        TellStoryAfter(eGamePhase.Victory, fightAgain);
    }

    /// <summary>Tells the quest's story after the battle, if there is one for this result, and then goes on.</summary>
    void TellStoryAfter(eGamePhase phase, Action goOn)
    {
        if (TellsStoryAfter(phase)) UntoldStory.Tell(Quest, goOn);
        else goOn();
    }

    /// <summary>Leads home, or into the tutorial's next battle.</summary>
    static void MoveOn() => TutorialManager.Instance.AddUnitAfterBattle(static () =>
    {
        if (!TutorialManager.Instance.MoveNextScene()) SceneChanger.Instance.MoveScene(SceneType.Home);
    });

    /// <summary>
    /// Whether the quest's story is told after this result. In quests that give a rare ability, that happens only when
    /// it was won.
    /// </summary>
    bool TellsStoryAfter(eGamePhase phase) => m_boot.playScenario && phase == eGamePhase.Victory
        && (Quest.Category != eQuestCategory.PremiumDungeon
            || QuestDataBase.Instance.GetDataFromId(Quest.Id).IsAcquiredUniqueSubSkill());

    /// <summary>A change of scenes would be refused while another one is running, so this waits for its end.</summary>
    static IEnumerator LeaveWhenPossible(Action leave)
    {
        while (SceneChanger.Instance.IsChanging) yield return null;
        leave();
    }

    QuestStateController.StateCmd PageAfter(eGamePhase phase)
    {
        RememberOpenedQuest(phase);
        int opened = GetPlayBattleData.OpenedQuest;
        // The new quest stays selected for later, in case the player goes somewhere else first: it may be the only
        // quest of a new chapter.
        if (opened != 0) cSaveUtl.Save(opened, cSaveUtl.SaveKind.SelectQuest);
        return Quest.Category == eQuestCategory.BossChallenge
            ? new(Quest.Category) : new(opened == 0 ? Quest.Id : opened, redirectToDeck: false);
    }

    /// <summary>Remembers the quest that a first victory has opened, until the player comes home.</summary>
    void RememberOpenedQuest(eGamePhase phase)
    {
        bool isFirstWin = phase == eGamePhase.Victory && QuestDataBase.Instance.GetDataFromId(Quest.Id).ClearCount == 1;
        if (!isFirstWin || UserData.Instance.IsUnitEquipTransQuest(Quest.Id)) return;

        GetPlayBattleData.OpenedQuest = QuestDataBase.Instance.FindOpenedBy(Quest);
    }
}
