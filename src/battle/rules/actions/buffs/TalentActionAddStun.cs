/*
 * Each call adds parameter 0 to the target's stun value, and the buff follows only when AddStun
 * returns true.
 */
namespace kvo.battle;

/// <summary>Adds stun values until the target is stunned.</summary>
[TalentKind(eBuffType.Stun)]
public sealed class TalentActionAddStun : TalentActionAddAilment
{
    protected internal override int ParamRequiredCount => 2;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.Stun;

    protected override void Afflict(Character target, in TalentCall call)
    {
        // The immunity check comes first, so an immune target doesn't gather stun values.
        if (target.Status.IsStunDisable || !target.Status.AddStun(GetParam(0))) return;

        if (Shorten(GetParam(1), target, CharacterStatusResistance.Type.StunTerminal) is { } terminal)
            AddTargetBuff(eBuffType.Stun, call, target, null, terminal);
    }
}
