namespace kvo.battle;

/// <summary>Conditions about the battle itself: the present blow, the quest, the weather, and who was first.</summary>
static partial class ConditionTests
{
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

        [eTalentCondType.Weather] = static (in c, in s) => c.Numbers is [var weather, ..] && IsExposed(s, weather),
        [eTalentCondType.Exclusive] = static (in c, in s) =>
            s.Battle is { } battle && c.Numbers is [var key, var group, ..]
            && (battle.Exclusives.GetGroup(key) is not { } first || !c.Is(first == group)),
    };

    static ConditionTest IsBlow(eDamageCalcType type) =>
        Battle(battle => battle.DamageCalcManager.NextHitType == type);

    /// <summary>Whether the fighter isn't immune to this weather.</summary>
    static bool IsExposed(in ConditionSubject subject, int weather)
    {
        if (subject is not { Battle: { } battle, Data: { } data }) return false;

        var option = new TalentOption();
        option.Set(TalentOption.ValueType.Weather, weather);
        option.Set(TalentOption.ValueType.Result, 0);

        var executor = new TalentExecutor();
        var call = new TalentCall(battle, null, null, null);
        if (subject.Target is { } target) target.RegistExeTalentData(executor, Trigger.CheckWeather, call);
        else foreach (var ability in data.GetAbilityList()) ability.RegistExeTalentData(
            executor, Trigger.CheckWeather, call);

        executor.Action(Activate.CheckWeather, call with { Option = option });
        return option.GetResult(TalentOption.ValueType.Result) < 1;
    }
}
