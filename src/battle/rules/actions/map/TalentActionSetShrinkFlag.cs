namespace kvo.battle;

/// <summary>The player may change how much of the map he sees, or may not.</summary>
public sealed class TalentActionSetShrinkFlag : TalentActionHeld
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActHeld(MainPhaseFunctionData data) => data.Battle.Stage.AllowZoom(GetParam(0) != 0);
}
