/*
 * Supplies the tests for conditions that depend on the running battle, keyed by the kind of
 * condition. Most only read one fact and leave the rest to the Battle helper; Weather and
 * Exclusive need several numbers or the subject, so they check those themselves.
 */
namespace kvo.battle;

/// <summary>Conditions about the battle itself: the present blow, the quest, the weather, and who was first.</summary>
static partial class ConditionTests
{
    /// <summary>
    /// A fact is null while it has no meaning, such as the time without a running limit. Exclusive
    /// holds while its key has no group yet, or another one: with the numbers 5 and 2, group 3
    /// passes and group 2 fails, unless inverted.
    /// </summary>
    static Dictionary<eTalentCondType, ConditionTest> Battles() => new()
    {
        [eTalentCondType.IsPhysicalAttack] = IsBlow(eDamageCalcType.Physical),
        [eTalentCondType.IsMagicAttack] = IsBlow(eDamageCalcType.Magic),
        [eTalentCondType.IsIgnoreAttack] = IsBlow(eDamageCalcType.Ignore),
        [eTalentCondType.IsHealAttack] = IsBlow(eDamageCalcType.Heal),

        [eTalentCondType.QuestCategory] = Battle(static battle => battle.Setup.Quest.category),
        [eTalentCondType.QuestId] = Battle(static battle => battle.QuestID),
        [eTalentCondType.MapType] = Battle(static battle => battle.Setup.Quest.mapType),
        [eTalentCondType.TimeLimit] = Battle(static battle =>
            battle.TimeLimit.IsDoing ? battle.TimeLimit.NowTime : null),
        [eTalentCondType.IsTutorial] = Battle(static battle => battle.Setup.IsTutorial),
        [eTalentCondType.IsScenarioPlay] = Battle(static battle => battle.Setup.PlaysScenario),
        [eTalentCondType.IsNotCleared] = Battle(static battle =>
            battle.Recorder.IsReplay ? null : !battle.Setup.IsCleared),

        [eTalentCondType.Weather] = static (in c, in s) =>
            s is { Battle: { } battle, Data: { } data } && c.Numbers is [var weather, ..]
            && battle.WeatherManager.Affects(s.Target, data, weather),
        [eTalentCondType.Exclusive] = static (in c, in s) =>
            s.Battle is { } battle && c.Numbers is [var key, var group, ..]
            && (battle.Exclusives.GetGroup(key) is not { } first || !c.Is(first == group)),
    };

    /// <summary>
    /// NextHitType is read at each check, not when the table is built, so the answer follows the
    /// present blow.
    /// </summary>
    static ConditionTest IsBlow(eDamageCalcType type) =>
        Battle(battle => battle.DamageCalcManager.NextHitType == type);
}
