namespace kvo.battle;

/// <summary>A recorded battle: its seed, its team, and the commands with their steps.</summary>
public sealed class BattleLog(int questId, int seed, IReadOnlyList<GameRecordData> records)
{
    public int QuestId => questId;
    public int Seed => seed;
    public IReadOnlyList<GameRecordData> Records => records;
}
