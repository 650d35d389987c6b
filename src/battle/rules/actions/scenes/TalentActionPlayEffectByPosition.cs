namespace kvo.battle;

/// <summary>Shows an effect anywhere on the field.</summary>
[TalentKind(TalentDefine.Type.PlayEffectByPosition)]
public sealed class TalentActionPlayEffectByPosition : TalentActionPlayEffect
{
    protected internal override int ParamRequiredCount => 3;

    public override int ExtraEffectIndex => GetParam(2);

    protected internal override void ActExecute(in TalentCall call) =>
        Play(call.Battle, new(GetParam(0) / 100f, GetParam(1) / 100f), GetParam(2));
}
