namespace kvo.battle;

/// <summary>Does nothing: rows may name it, and no rule was ever made for it.</summary>
public sealed class TalentActionLifeLink : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call) { }
}
