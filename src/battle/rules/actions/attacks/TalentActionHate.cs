namespace kvo.battle;

/// <summary>The owner prefers to attack targets that fulfil the talent's condition, until the talent ends.</summary>
[TalentKind(TalentDefine.Type.Hate)]
public sealed class TalentActionHate : TalentAction
{
    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (GetTargetBattleObject(call) is not { } target) return;

        target.AttackData.SetHateInvokingCondition(ActivateCondition);
        DeactivateAction = () => target.AttackData.SetHateInvokingCondition(null);
    }
}
