using System.Globalization;
using System.Text.Json;
using ServerData;

namespace kvo.client.battle;

/// <summary>Everything that is needed to play a battle again: how it began, and what the player did in it.</summary>
public sealed record BattleRecord(int QuestId, int Seed,
    IReadOnlyList<int> TrainingMenus, BattleTeam Team, IReadOnlyList<int> Blessings)
{
    /// <summary>The player's commands; null for a battle that hasn't been fought yet.</summary>
    public IReadOnlyList<GameRecordData>? Commands { get; init; }

    /// <summary>Whether the quest's stories are told, and the events that depend on them happen.</summary>
    public bool PlaysScenario { get; init; }

    /// <summary>Whether it was one of the tutorial's battles.</summary>
    public bool IsTutorial { get; init; }

    /// <summary>
    /// The costumes of the player's units that may also appear on the field without being in the team, by card.
    /// </summary>
    public IReadOnlyDictionary<int, int> Costumes { get; init; } = new Dictionary<int, int>();

    /// <summary>A checksum of the field, one every <see cref="HashSteps"/> steps.</summary>
    public IReadOnlyList<ulong> Hashes { get; init; } = [];

    public const int HashSteps = 300;

    /// <summary>The record in the form that the battle's rules play.</summary>
    public BattleLog? Log => Commands == null ? null : new(QuestId, Seed, Commands);

    public string Write(int trainingRank) => JsonMapper.Write(new GameRecorderData.Format
    {
        questId = QuestId,
        seed = Seed,
        tMenuRank = trainingRank,
        tMenus = [.. TrainingMenus],
        team = WriteTeam(),
        action = [.. (Commands ?? []).Where(static command => command.UseActionParamCount > 0)
            .Select(static command => new GameRecorderData.Action
        {
            type = (int)command.Type,
            frame = command.FrameTime,
            param = [.. command.Param.Take(command.UseActionParamCount)],
        })],
        prays = [.. Blessings],
        playsScenario = PlaysScenario,
        hashes = [.. Hashes.Select(static hash => unchecked((long)hash))],
        costumes = [.. Costumes.Select(static worn => new GameRecorderData.Costume { card = worn.Key,
            skin = worn.Value })],
        isTutorial = IsTutorial,
    });

    /// <exception cref="FormatException">The text is no battle that can be played here; the message says
    /// why.</exception>
    public static BattleRecord Read(string text)
    {
        GameRecorderData.Format log;
        try { log = JsonMapper.Read<GameRecorderData.Format>(text); }
        catch (JsonException error) { throw new FormatException("The record of a battle is damaged.", error); }

        var units = log.team.units.Select(static unit => Read(unit, eBattleObjectType.Player)).ToList();
        var rental = log.team.rented ? units.LastOrDefault() : null;
        return new(
            log.questId, log.seed, log.tMenus,
            new BattleTeam(rental == null ? units : units[..^1], rental,
                log.team.bom.cardId == 0 ? null : Read(log.team.bom, eBattleObjectType.Bom)),
            log.prays)
        {
            Commands = ReadCommands(log.action),
            PlaysScenario = log.playsScenario,
            IsTutorial = log.isTutorial,
            Hashes = [.. log.hashes.Select(static hash => unchecked((ulong)hash))],
            Costumes = log.costumes.DistinctBy(static worn => worn.card)
                .ToDictionary(static worn => worn.card, static worn => worn.skin),
        };
    }

    GameRecorderData.Team WriteTeam()
    {
        var units = Team.RentalUnit == null ? Team.Units : Team.Units.Append(Team.RentalUnit);
        return new()
        {
            units = [.. units.Select(static unit => unit.GetOriginCloneData())],
            bom = Team.Bom?.GetOriginCloneData() ?? new PlayerUnit(),
            rented = Team.RentalUnit != null,
        };
    }

    static UnitBasisData Read(PlayerUnit unit, eBattleObjectType type)
    {
        if (GameDataFactory.Instance.GetUnitCard(unit.cardId, type) == null)
            throw new FormatException($"The record of a battle has a unit {unit.cardId}, which doesn't exist.");
        if (unit.skillIndex is < 0 or >= PlayerUnit.SkillCount
            || unit.rentalSkillIndex is < 0 or >= PlayerUnit.SkillCount)
            throw new FormatException($"In the record of a battle, unit {unit.cardId} uses a skill that no unit has.");

        return new(unit);
    }

    static List<GameRecordData> ReadCommands(GameRecorderData.Action[] actions)
    {
        var commands = new List<GameRecordData>();
        foreach (var action in actions)
        {
            string where = $"Command {commands.Count + 1} of a recorded battle";
            var command = ((eUserRecordType)action.type).CreateRecordData(action.frame, action.param)
                ?? throw new FormatException($"{where} is of kind {action.type}, which doesn't exist.");
            if (action.frame < (commands.LastOrDefault()?.FrameTime ?? 0))
                throw new FormatException($"{where} was given at step {action.frame}, before the one ahead of it.");
            if (!HasParameters(command))
                throw new FormatException($"{where} has the numbers \"{string.Join(",", action.param)}\"; "
                    + $"{command.Type} takes {command.UseActionParamCount}.");

            commands.Add(command);
        }
        return commands;
    }

    static bool HasParameters(GameRecordData command)
    {
        if (command.Param.Count < command.UseActionParamCount) return false;
        if (command.Type != eUserRecordType.Summon) return command.Param.Take(command.UseActionParamCount).All(IsWhole);

        // The unit went either to a circle or to a free place.
        bool hasPlace = command.Param[1] == ""
            ? IsDecimal(command.Param[2]) && IsDecimal(command.Param[3]) : IsWhole(command.Param[1]);
        return IsWhole(command.Param[0]) && hasPlace;
    }

    static bool IsWhole(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, null, out _);

    static bool IsDecimal(string text) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint,
            null, out float number) && float.IsFinite(number);
}
