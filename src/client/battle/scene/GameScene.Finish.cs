namespace kvo.client.battle;

/// <summary>A battle ends once: the server hears of it, and the player goes home.</summary>
public sealed partial class GameScene
{
    bool m_isFinished;

    void Finish(eGamePhase phase)
    {
        if (m_isFinished) return;

        m_isFinished = true;
        if (IsReplay || m_boot.txid == "")
        {
            MoveHomeScene();
            return;
        }
        var battle = Battle!;
        ServerAccessManager.Instance.FinishQuest(
            m_boot.txid, phase.GetResultState(), battle.Evaluation, battle.IsEndless ? battle.BossKillCount : 0,
            UserData.Instance.GetDropItemArray().Select(static drop => drop.slot), _ => MoveHomeScene(), null);
    }

    void MoveHomeScene()
    {
        HomeScene.BackHomeData ??= new QuestStateController.StateCmd(Quest.Id, redirectToDeck: false);
        SceneChanger.Instance.MoveScene(SceneType.Home);
    }
}
