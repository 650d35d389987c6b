using System.Text.Json;
using BattleLog = kvo.api.BattleLog;

namespace kvo.client.player;

/// <summary>An entry in the list of recorded battles.</summary>
public sealed class BattleLogInfo
{
    /// <summary>A unit that took part in the battle.</summary>
    public sealed record Unit(int Id, int Level, int SkinId);

    /// <summary>The units of a battle in the server's format. A borrowed unit comes last.</summary>
    sealed class Team
    {
        public Member[] units = [];
        public Member bom = new();
        public bool rented;
    }

    sealed class Member
    {
        public int cardId;
        public int totalLevel;
        public int skillLevel; // of a support unit
        public int skinId;
    }

    public BattleLogInfo(BattleLog record)
    {
        FileName = record.log_file_name ?? "";
        QuestId = record.quest_id;
        Rank = record.rating;
        Version = record.version;
        Defeat = record.defeat;
        DefeatMax = record.defeat_max;
        TrainingRank = record.training_rank;
        CreatedAt = ClientTime.FromWire(record.created_at) ?? ClientTime.Now;

        var team = Read(record.team ?? "");
        Unit[] all = [.. team.units.Select(static unit => new Unit(unit.cardId, unit.totalLevel, unit.skinId))];
        RentalUnit = team.rented ? all.LastOrDefault() : null;
        Units = RentalUnit == null ? all : all[..^1];
        Bom = team.bom.cardId == 0 ? null : new Unit(team.bom.cardId, team.bom.skillLevel, 0);
    }

    public string FileName { get; }
    public int QuestId { get; }

    /// <summary>The stars that the battle has brought; 0 after a defeat.</summary>
    public int Rank { get; }

    /// <summary>The version of the recording's format. Only recordings of the present version can be played.</summary>
    public int Version { get; }
    public int Defeat { get; }
    public int DefeatMax { get; }
    public int TrainingRank { get; }
    public DateTime CreatedAt { get; }
    public IReadOnlyList<Unit> Units { get; }
    public Unit? Bom { get; }
    public Unit? RentalUnit { get; }

    static Team Read(string json)
    {
        try { return JsonMapper.Read<Team>(json); }
        catch (JsonException error)
        {
            Log.Error(error, "the team of a battle log");
            return new Team();
        }
    }
}
