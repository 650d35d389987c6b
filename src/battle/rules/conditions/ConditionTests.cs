namespace kvo.battle;

/// <summary>
/// What each kind of condition asks. The kinds stand in one table for each topic: a new one is a line there. A kind without
/// a line never holds; nor does one that lacks what it asks about, whatever its options say.
/// </summary>
static partial class ConditionTests
{
    static readonly Dictionary<eTalentCondType, ConditionTest> Rows = new(
    [
        .. Records(),
        .. Fighters(),
        .. Battles(),
        .. Sorties(),
        .. Markers(),
    ]);

    static readonly ConditionTest Never = static (in _, in _) => false;

    public static ConditionTest Of(eTalentCondType type) => Rows.GetValueOrDefault(type, Never);

    /// <summary>They carry settings, which others read.</summary>
    static Dictionary<eTalentCondType, ConditionTest> Markers() => new()
    {
        [eTalentCondType.GiveTalent] = static (in _, in _) => true,
        [eTalentCondType.SkillTalent] = static (in _, in _) => true,
        [eTalentCondType.Limit] = static (in _, in _) => true,
    };
}
