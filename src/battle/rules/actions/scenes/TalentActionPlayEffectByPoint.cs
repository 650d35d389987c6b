/*
 * Finds the circle of parameter 0 and passes its current position to the base class with the
 * effect of parameter 1; an unknown circle shows nothing.
 */
namespace kvo.battle;

/// <summary>Shows an effect on a circle.</summary>
[TalentKind(TalentDefine.Type.PlayEffectByPoint)]
public sealed class TalentActionPlayEffectByPoint : TalentActionPlayEffect
{
    protected internal override int ParamRequiredCount => 2;

    public override int ExtraEffectIndex => GetParam(1);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.SummonPointManager.GetSummonPoint(GetParam(0)) is { } point)
            Play(call.Battle, point.GetPosition(), GetParam(1));
    }
}
