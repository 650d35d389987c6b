namespace kvo.battle;

/// <summary>Does nothing. Rows can name it, but it has no rule.</summary>
[TalentKind(TalentDefine.Type.CloseEntryGroup)]
public sealed class TalentActionCloseEntryGroup : TalentActionHeld
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActHeld(MainPhaseFunctionData data) { }
}
