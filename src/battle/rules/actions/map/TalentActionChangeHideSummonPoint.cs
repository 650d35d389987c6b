/*
 * Queues the change through its base class; 0 in parameter 1 shows the circle, other values hide
 * it, and an unknown circle is skipped.
 */
namespace kvo.battle;

/// <summary>Hides a circle or shows it again.</summary>
[TalentKind(TalentDefine.Type.ChangeHideSummonPoint)]
public sealed class TalentActionChangeHideSummonPoint : TalentActionHeld
{
    protected internal override int ParamRequiredCount => 2;

    protected override void ActHeld(MainPhaseFunctionData data) =>
        data.Battle.SummonPointManager.GetSummonPoint(GetParam(0))?.SetHide(GetParam(1) != 0);
}
