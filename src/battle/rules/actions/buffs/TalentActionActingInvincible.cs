namespace kvo.battle;

/// <summary>Nobody can reach the owner any more, for the rest of the battle.</summary>
[TalentKind(TalentDefine.Type.ActingInvincible)]
public sealed class TalentActionActingInvincible : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        GetTargetBattleObject(call)?.EnableActingInvincible();
}
