namespace kvo.battle;

/// <summary>
/// The test for each kind of condition, in one table for each topic. A new kind needs a line there. A kind without a
/// line is never true, and neither is a condition without the thing that it asks about, even if it is inverted.
/// </summary>
static partial class ConditionTests
{
    static readonly Dictionary<eTalentCondType, ConditionTest> Rows =
        new([.. Records(), .. Fighters(), .. Battles(), .. Sorties(), .. Markers()]);
    static readonly ConditionTest Never = static (in _, in _) => false;

    public static ConditionTest Of(eTalentCondType type) => Rows.GetValueOrDefault(type, Never);

    /// <summary>Conditions that only carry settings for others.</summary>
    static Dictionary<eTalentCondType, ConditionTest> Markers() => new()
    {
        [eTalentCondType.GiveTalent] = static (in _, in _) => true,
        [eTalentCondType.SkillTalent] = static (in _, in _) => true,
        [eTalentCondType.Limit] = static (in _, in _) => true,
    };

    // These helpers return null when the thing in question is missing. Each first one is for a fact, the second one
    // for a number.
    static ConditionTest Target(Func<BattleObject, bool?> fact) =>
        (in c, in s) => s.Target is { } target && fact(target) is { } answer && c.Is(answer);
    static ConditionTest Target(Func<BattleObject, int?> number) =>
        (in c, in s) => s.Target is { } target && number(target) is { } answer && c.Fits(answer);

    static ConditionTest Data(Func<CharacterDataBase, bool?> fact) =>
        (in c, in s) => s.Data is { } data && fact(data) is { } answer && c.Is(answer);
    static ConditionTest Data(Func<CharacterDataBase, int?> number) =>
        (in c, in s) => s.Data is { } data && number(data) is { } answer && c.Fits(answer);

    static ConditionTest Battle(Func<GameSystem, bool?> fact) =>
        (in c, in s) => s.Battle is { } battle && fact(battle) is { } answer && c.Is(answer);
    static ConditionTest Battle(Func<GameSystem, int?> number) =>
        (in c, in s) => s.Battle is { } battle && number(battle) is { } answer && c.Fits(answer);
}
