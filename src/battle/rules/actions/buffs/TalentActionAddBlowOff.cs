namespace kvo.battle;

/// <summary>Throws somebody off the field.</summary>
[TalentKind(eBuffType.BlowOff)]
public sealed class TalentActionAddBlowOff : TalentActionAddAilment
{
    protected internal override int ParamRequiredCount => 1;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.BlowOff;

    protected override void Afflict(Character target, in TalentCall call)
    {
        if (!Hits(GetParam(0), target, CharacterStatusResistance.Type.BlowOff)) return;

        // Characters who do this to themselves fly to the right.
        target.BlowOff((Target == TalentDefine.Target.Guest ? call.Owner ?? target : target).GetPosition());
    }
}
