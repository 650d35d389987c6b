using System.Text;

namespace kvo.client.battle;

/// <summary>
/// The end of a fight: the server books what it brought, keeps its record, and the player sees his result.
/// </summary>
public sealed partial class GameScene
{
    /// <summary>Whatever comes first ends the battle, and nothing else does after it.</summary>
    bool m_isFinished;

    bool EndOnce()
    {
        if (m_isFinished) return false;

        return m_isFinished = true;
    }

    void Finish(eGamePhase phase)
    {
        if (!EndOnce()) return;

        if (IsReplay)
            WindowPageResultReplay.Open(Quest, phase == eGamePhase.Victory, Battle!.BossKillCount, () => GoHome(phase));
        else if (m_boot.txid == "") GoHome(phase);
        else FinishQuest(phase);
    }

    void FinishQuest(eGamePhase phase)
    {
        var battle = Battle!;
        var createResult = cResultData.RememberBefore(FormationData.ChosenNumber);
        ServerAccessManager.Instance.FinishQuest(
            m_boot.txid, phase.GetResultState(), battle.Evaluation, battle.IsEndless ? battle.BossKillCount : 0,
            UserData.Instance.GetDropItemArray().Select(static drop => drop.slot), reply =>
            {
                var result = createResult(phase.GetResultType(Quest), reply, tryNum: 1, () => GoHome(phase));
                if (Quest.IsEndless) result.SetEndlessData(battle.BossKillCount, Quest.EndlessMaxKillCount);
                if (Quest.IsTrainingEvent) result.SetTrainingEventData(Quest.TrainingRank);
                KeepRecord(phase, message => WindowPageResult.OpenResult(result, message));
            }, null);
    }

    /// <summary>
    /// The player can watch his battles again, except those without end and those in which he learns the game.
    /// </summary>
    /// <param name="then">Gets what the player has to be told, or null.</param>
    void KeepRecord(eGamePhase phase, Action<eMessage?> then)
    {
        if (Quest.IsEndless || IsTutorialBattle)
        {
            then(null);
            return;
        }
        string log = WriteRecord();
        if (Encoding.UTF8.GetByteCount(log) > ExtraDefine.GetDefineData(ExtraDefine.Int.Game_BattleLog_MaxSize))
        {
            then(eMessage.BATTLE_LOG_SIZE_OVER);
            return;
        }
        ServerAccessManager.Instance.PutBattleLog(
            Quest.Id, phase.GetResultState(), Battle!.Evaluation, defeat: -1, defeatMax: -1, log, _ => OnKept(), null);

        void OnKept()
        {
            UserData.Instance.BattleLog.ClearCache();
            then(null);
        }
    }
}
