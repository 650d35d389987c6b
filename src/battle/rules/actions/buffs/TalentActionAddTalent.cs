namespace kvo.battle;

/// <summary>Lends talents of the same ability to others.</summary>
[TalentKind(TalentDefine.Type.AddTalent)]
public sealed class TalentActionAddTalent : TalentActionAddBuff
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        AddTalentBuff(GetGiveTypeTalent(GetParam(0)), call, GetParam(1));
}
