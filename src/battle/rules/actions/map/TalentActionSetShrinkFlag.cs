namespace kvo.battle;

/// <summary>Allows or forbids the player to zoom.</summary>
[TalentKind(TalentDefine.Type.SetShrinkFlag)]
public sealed class TalentActionSetShrinkFlag : TalentActionHeld
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActHeld(MainPhaseFunctionData data) => data.Battle.Stage.AllowZoom(GetParam(0) != 0);
}
