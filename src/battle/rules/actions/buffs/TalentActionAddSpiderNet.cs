/*
 * Places four buffs with the same range and duration: the condition itself and three slowing ones
 * that share the value in parameter 0.
 */
namespace kvo.battle;

/// <summary>A web in which everybody moves and attacks slowly. It can't be resisted.</summary>
[TalentKind(eBuffType.SpiderNet)]
public sealed class TalentActionAddSpiderNet : TalentActionAddStatusBuff
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        // Replaces the talent's own timing with Status for the three slowing buffs; the condition
        // carries no values.
        var slow = CreateParams(GetParam(0)) with { Timing = BuffParamData.BuffTiming.Status };
        int terminal = GetParam(1);
        AddBuff(eBuffType.SpiderNet, call, null, terminal);
        AddBuff(eBuffType.AttackSpeedRateMinus, call, slow, terminal);
        AddBuff(eBuffType.AttackIntervalRatePlus, call, slow, terminal);
        AddBuff(eBuffType.MoveSpeedRateMinus, call, slow, terminal);
    }
}
