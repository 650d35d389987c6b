namespace kvo.battle;

/// <summary>Does nothing. Rows can name it, but it has no rule.</summary>
[TalentKind(TalentDefine.Type.LifeLink)]
public sealed class TalentActionLifeLink : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call) { }
}
