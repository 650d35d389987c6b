namespace kvo.battle;

/// <summary>What the battle itself answers: the blow that falls, the quest, the weather, and who was first.</summary>
static partial class ConditionTests
{
    static Dictionary<eTalentCondType, ConditionTest> Battles() => new()
    {
        [eTalentCondType.IsPhysicalAttack] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.DamageCalcManager.NextHitType == eDamageCalcType.Physical),
        [eTalentCondType.IsMagicAttack] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.DamageCalcManager.NextHitType == eDamageCalcType.Magic),
        [eTalentCondType.IsIgnoreAttack] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.DamageCalcManager.NextHitType == eDamageCalcType.Ignore),
        [eTalentCondType.IsHealAttack] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.DamageCalcManager.NextHitType == eDamageCalcType.Heal),

        [eTalentCondType.QuestCategory] = static (in c, in s) => s.Battle is { } battle && c.Fits(battle.Setup.Quest.category),
        [eTalentCondType.QuestId] = static (in c, in s) => s.Battle is { } battle && c.Fits(battle.QuestID),
        [eTalentCondType.MapType] = static (in c, in s) => s.Battle is { } battle && c.Fits(battle.Setup.Quest.mapType),
        [eTalentCondType.TimeLimit] = static (in c, in s) => s.Battle is { TimeLimit: { IsDoing: true } limit } && c.Fits(limit.NowTime),
        [eTalentCondType.IsTutorial] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.Setup.IsTutorial),
        [eTalentCondType.IsScenarioPlay] = static (in c, in s) => s.Battle is { } battle && c.Is(battle.Setup.PlaysScenario),
        [eTalentCondType.IsNotCleared] = static (in c, in s) => s.Battle is { Recorder.IsReplay: false } battle && c.Is(!battle.Setup.IsCleared),

        [eTalentCondType.Weather] = static (in c, in s) => c.Numbers is [var weather, ..] && IsExposed(s, weather),
        [eTalentCondType.Exclusive] = static (in c, in s) =>
            s.Battle is { } battle && c.Numbers is [var key, var group, ..] && (battle.Exclusives.GetGroup(key) is not { } first || !c.Is(first == group)),
    };

    /// <summary>None of his talents keeps that weather off.</summary>
    static bool IsExposed(in ConditionSubject subject, int weather)
    {
        if (subject is not { Battle: { } battle, Data: { } data }) return false;

        var option = new TalentOption();
        option.Set(TalentOption.ValueType.Weather, weather);
        option.Set(TalentOption.ValueType.Result, 0);

        var executor = new TalentExecutor();
        var call = new TalentCall(battle, null, null, null);
        if (subject.Target is { } target) target.RegistExeTalentData(executor, Trigger.CheckWeather, call);
        else foreach (var ability in data.GetAbilityList()) ability.RegistExeTalentData(executor, Trigger.CheckWeather, call);

        executor.Action(Activate.CheckWeather, call with { Option = option });
        return option.GetResult(TalentOption.ValueType.Result) < 1;
    }
}
