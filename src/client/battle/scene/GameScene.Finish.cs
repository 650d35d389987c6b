namespace kvo.client.battle;

/// <summary>A battle ends once: the server hears of it, and the player goes home.</summary>
public sealed partial class GameScene
{
    /// <summary>Steps from the decision to the banner.</summary>
    const int HeaderFooterResultCallTime = 30;

    internal void OnPhaseChanged(eGamePhase phase)
    {
        if (phase is eGamePhase.Victory or eGamePhase.Defeat) Reserve(HeaderFooterResultCallTime, () => FinishServerFunc(phase));
    }

    void FinishServerFunc(eGamePhase phase)
    {
        if (IsReplay || m_boot.txid == "")
        {
            MoveHomeScene();
            return;
        }
        var battle = Battle!;
        ServerAccessManager.Instance.FinishQuest(
            m_boot.txid, phase == eGamePhase.Victory ? "COMPLETE" : "FAILURE", battle.Evaluation, battle.IsEndless ? battle.BossKillCount : 0,
            UserData.Instance.GetDropItemArray().Select(static drop => drop.slot), _ => MoveHomeScene(), null);
    }

    void MoveHomeScene()
    {
        HomeScene.BackHomeData ??= new QuestStateController.StateCmd(Quest.Id, redirectToDeck: false);
        SceneChanger.Instance.MoveScene(SceneType.Home);
    }
}
