namespace kvo.battle;

/// <summary>The owner's skills stay active while it moves, until the talent ends.</summary>
[TalentKind(TalentDefine.Type.MovableSkill)]
public sealed class TalentActionMovableSkill : TalentAction
{
    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Player owner) return;

        owner.IsMovableSkill = true;
        DeactivateAction = () => owner.IsMovableSkill = false;
    }
}
