namespace kvo.client.battle;

/// <summary>Writes down how a battle began, or begins a recorded one.</summary>
public sealed partial class GameScene
{
    /// <summary>The recorded battle that the next scene plays.</summary>
    static BattleRecord? s_replay;

    readonly List<ulong> m_hashes = [];
    BattleRecord m_record = null!;

    /// <summary>Plays a recorded battle. If the text can't be read, the player stays on the present page.</summary>
    /// <param name="defeatMax">How many bosses had to be beaten in a battle without end; -1 for the quest's own
    /// number.</param>
    public static void PlayReplay(int questId, string replay, int defeatMax)
    {
        if (string.IsNullOrEmpty(replay)) return;

        try
        {
            var record = BattleRecord.Read(replay);
            if (record.QuestId != questId)
                throw new FormatException($"The record of quest {questId} tells of quest {record.QuestId}.");

            s_replay = record;
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
            cToastTypeExpand.SayNotLoaded();
            return;
        }
        Enter(new BootGameData
        {
            questId = questId, isReplay = true, useReplayUnit = true,
            replayDefeatMax = defeatMax
        });
    }

    BattleRecord TakeRecord()
    {
        if (IsReplay && s_replay is { } recorded)
        {
            s_replay = null;
            return recorded;
        }
        int seed = unchecked((int)ClientTime.Now.Ticks);
        return new(m_boot.questId, seed, UserData.Instance.TrainingMenuRecord.Load(m_boot.questId),
            BattleTeam.OfSelectedDeck(), Blessings())
        {
            PlaysScenario = m_boot.playScenario,
            Costumes = Costumes(),
        };
    }

    internal string WriteRecord() =>
        (m_record with { Commands = Battle!.Recorder.Records, Hashes = m_hashes }).Write(Quest.TrainingRank);

    /// <summary>
    /// Compares the field with the recording's checksum. A difference is a fault, and the log names its step.
    /// </summary>
    void NoteHash(GameSystem battle)
    {
        if (battle.GameTime % BattleRecord.HashSteps != 0) return;

        int number = m_hashes.Count;
        m_hashes.Add(ShortHash.Of(battle));
        if (number < m_record.Hashes.Count && m_record.Hashes[number] != m_hashes[number])
            Log.Error(
                $"The recorded battle of quest {m_record.QuestId} goes another way before step {battle.GameTime}.");
    }

    /// <summary>
    /// The costumes of the player's units that may also appear on a field without being in the team.
    /// </summary>
    static Dictionary<int, int> Costumes() => GameDataFactory.Instance.Tables.BattleNPCTable.table
        .SelectMany(static group => group.dataList).Select(static npc => npc.cardId).Distinct()
        .Select(UserData.Instance.GetPossUnitFromCardId).OfType<UnitBasisData>()
        .Where(static unit => unit.SkinId != 0)
        .ToDictionary(static unit => unit.CharaId, static unit => unit.SkinId);

    /// <summary>The blessings that the player has received at the shrine, by the numbers of their abilities.</summary>
    static List<int> Blessings()
    {
        var blessings = new List<int>();
        foreach (string key in cPrayManager.Instance.GetInvocatingKeys())
        {
            if (!int.TryParse(key, out int id)) Log.Error($"Error not Pray Shop Key:{key}");
            else if (int.TryParse(ShopDataBase.Instance.GetData(id)?.shopItems.Rewards.FirstOrDefault()?.Name,
                out int number))
                blessings.Add(number);
            else Log.Error($"Error not prayNo:{key}");
        }
        return blessings;
    }
}
