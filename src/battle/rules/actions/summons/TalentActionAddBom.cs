/*
 * Creates unit data from the first parameter and adds it to the standby players. An index without
 * data is logged as an error and changes nothing.
 */
namespace kvo.battle;

/// <summary>Adds a support unit to those that can be called.</summary>
[TalentKind(TalentDefine.Type.AddBom)]
public sealed class TalentActionAddBom : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    public override int ExtraBomIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.Setup.Tables.CreateBomData(GetParam(0)) is { } data)
            call.Battle.PlayerManager.AddStandbyPlayer(data);
        else Log.Error($"TalentActionAddBom not found. id:{GetParam(0)}");
    }
}
