namespace kvo.battle;

/// <summary>Makes the owner unreachable for the rest of the battle.</summary>
[TalentKind(TalentDefine.Type.ActingInvincible)]
public sealed class TalentActionActingInvincible : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        GetTargetBattleObject(call)?.EnableActingInvincible();
}
