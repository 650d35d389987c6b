using System.Text;

namespace kvo.client.battle;

/// <summary>
/// The end of a battle: the server stores the result and the recording, and the player sees the result.
/// </summary>
public sealed partial class GameScene
{
    /// <summary>Only the first reason to end the battle counts; later ones are ignored.</summary>
    bool m_isFinished;

    /// <summary>
    /// Whether the server is still to hear of the end. The rewards would be lost if the game were closed now, and the
    /// server may be in trouble for a long time.
    /// </summary>
    bool m_isReporting;

    /// <summary>After the end, the battlefield isn't shown again.</summary>
    public override bool IsOver => m_isFinished;

    /// <summary>Every enemy who has reached a lamp and cost lights, in order.</summary>
    internal List<EnemyData> Breakthroughs { get; } = [];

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
        // The server may store the victory although its reply is lost. The next start finds out.
        if (!Quest.IsClear && TellsStoryAfter(phase)) UntoldStory.Remember(Quest);
        m_isReporting = true;
        ServerAccessManager.Instance.FinishQuest(
            m_boot.txid, phase.GetResultState(), battle.Evaluation, battle.IsEndless ? battle.BossKillCount : 0,
            UserData.Instance.GetDropItemArray().Select(static drop => drop.slot), reply =>
            {
                m_isReporting = false;
                if (Life.IsAlive(m_leavePage)) m_leavePage!.Close();
                if (TellsStoryAfter(phase)) UntoldStory.Remember(Quest);
                var result = createResult(phase.GetResultType(Quest), reply, tryNum: 1, () => GoHome(phase));
                if (Quest.IsEndless) result.SetEndlessData(battle.BossKillCount, Quest.EndlessMaxKillCount);
                if (Quest.IsTrainingEvent) result.SetTrainingEventData(Quest.TrainingRank);
                KeepRecord(phase, message => WindowPageResult.OpenResult(result, message));
            }, null);
    }

    /// <summary>
    /// Sends the recording to the server, so that the player can watch the battle again. Battles without end and those
    /// of the tutorial aren't kept.
    /// </summary>
    /// <param name="then">Called with a message for the player, or null.</param>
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
