using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>Creates talents from a few numbers, and lets them act.</summary>
static class TestTalent
{
    /// <param name="rows">Each row of numbers, as the tables have them.</param>
    public static Talent Create(int type, Range range, params int[][] rows)
    {
        var row = new cAbilityTalent { talentId = type, range = (int)range };
        foreach (int[] numbers in rows) row.AddParam(numbers);
        return new(row, 0);
    }

    public static Talent Create(Type type, Range range, params int[][] rows) => Create((int)type, range, rows);

    /// <returns>Clearing it ends the talent.</returns>
    public static TalentExecutor Act(this Talent talent, in TalentCall call)
    {
        var executor = new TalentExecutor();
        talent.RegistExeTalentData(executor, talent.Action!.TriggerTiming, call);
        if (talent.Action.ActivateTiming != Activate.Instant) executor.Action(talent.Action.ActivateTiming, call);
        return executor;
    }
}
