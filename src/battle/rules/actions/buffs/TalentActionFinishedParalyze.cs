namespace kvo.battle;

/// <summary>Paralyses the talent's target when the talent ends.</summary>
[TalentKind(TalentDefine.Type.FinishedParalyze)]
public sealed class TalentActionFinishedParalyze : TalentActionAddBuff
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        // A lambda can't capture an in parameter, so it takes a copy, without the option that
        // belongs to the present call only.
        var ended = call with { Option = null };
        DeactivateAction = () => AddBuff(eBuffType.Paralyze, ended, null, GetParam(0));
    }
}
