namespace kvo.battle;

/// <summary>Does nothing: rows may name it, and no rule was ever made for it.</summary>
public sealed class TalentActionCloseEntryGroup : TalentActionHeld
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActHeld(MainPhaseFunctionData data) { }
}
