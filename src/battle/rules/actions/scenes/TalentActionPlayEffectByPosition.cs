/*
 * Converts the pixel coordinates in parameters 0 and 1 to field units, then lets the base class
 * show the effect of parameter 2 there.
 */
namespace kvo.battle;

/// <summary>Shows an effect anywhere on the field.</summary>
[TalentKind(TalentDefine.Type.PlayEffectByPosition)]
public sealed class TalentActionPlayEffectByPosition : TalentActionPlayEffect
{
    protected internal override int ParamRequiredCount => 3;

    public override int ExtraEffectIndex => GetParam(2);

    protected internal override void ActExecute(in TalentCall call) =>
        Play(call.Battle, FieldObject.FromPixels(GetParam(0), GetParam(1)), GetParam(2));
}
