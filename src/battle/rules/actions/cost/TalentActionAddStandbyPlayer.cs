/*
 * Creates the unit from the number in parameter 0 and hands it to the player manager; an unknown
 * number is logged and adds nobody.
 */
namespace kvo.battle;

/// <summary>Adds a unit to those that can be sent.</summary>
[TalentKind(TalentDefine.Type.AddStandbyPlayer)]
public sealed class TalentActionAddStandbyPlayer : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// The same number that ActExecute uses to create the unit.
    /// </summary>
    public override int ExtraPlayerIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.Setup.Tables.CreatePlayerData(GetParam(0)) is { } data)
            call.Battle.PlayerManager.AddStandbyPlayer(data);
        else Log.Error($"TalentActionAddStandbyPlayer not found. id:{GetParam(0)}");
    }
}
