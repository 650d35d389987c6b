/*
 * When an attack starts, adds the shot count (parameter 0) and the shot interval (parameter 1) to
 * the call's option; without an option nothing changes.
 */
namespace kvo.battle;

/// <summary>A blow becomes several, one after the other.</summary>
[TalentKind(TalentDefine.Type.RapidFire)]
public sealed class TalentActionRapidFire() : TalentActionChangeAttack(Activate.AttackStart)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        call.Option?.AddList(TalentOption.ValueType.ShotCount, GetParam(0));
        call.Option?.AddList(TalentOption.ValueType.ShotInterval, GetParam(1));
    }
}
