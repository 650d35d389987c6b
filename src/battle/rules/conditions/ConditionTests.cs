namespace kvo.battle;

/// <summary>
/// What each kind of condition asks. The kinds stand in one table for each topic: a new one is a line there. A kind
/// without a line never holds; nor does one that lacks what it asks about, whatever its options say.
/// </summary>
static partial class ConditionTests
{
    static readonly Dictionary<eTalentCondType, ConditionTest> Rows =
        new([.. Records(), .. Fighters(), .. Battles(), .. Sorties(), .. Markers()]);
    static readonly ConditionTest Never = static (in _, in _) => false;

    public static ConditionTest Of(eTalentCondType type) => Rows.GetValueOrDefault(type, Never);

    /// <summary>They carry settings, which others read.</summary>
    static Dictionary<eTalentCondType, ConditionTest> Markers() => new()
    {
        [eTalentCondType.GiveTalent] = static (in _, in _) => true,
        [eTalentCondType.SkillTalent] = static (in _, in _) => true,
        [eTalentCondType.Limit] = static (in _, in _) => true,
    };

    // What is asked may answer null: then it is missing. The first of each pair asks for a fact, the second for a
    // number.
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
