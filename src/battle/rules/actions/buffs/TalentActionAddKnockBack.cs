/*
 * Places the condition and a negative speed buff for the same duration, once the push is strong
 * enough.
 */
namespace kvo.battle;

/// <summary>Pushes its target back along the road, less each time.</summary>
[TalentKind(eBuffType.KnockBack)]
public sealed class TalentActionAddKnockBack : TalentActionAddAilment
{
    protected internal override int ParamRequiredCount => 2;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.KnockBack;

    protected override void Afflict(Character target, in TalentCall call)
    {
        if (target.IsMoveWaiting) return;

        // AddKnockBack runs even when the push turns out too weak below, but not for a target that
        // is waiting.
        int strength = GetParam(0) * target.Status.AddKnockBack();
        // Below 100 the whole-number division would give a speed of 0; 250 gives -2.
        if (strength < 100) return;

        AddTargetBuff(eBuffType.KnockBack, call, target, null, GetParam(1));
        AddTargetBuff(eBuffType.KnockBackSpeed, call, target, CreateParams(strength / -100), GetParam(1), StatusType);
    }
}
