namespace kvo.battle;

/// <summary>Somebody prefers to attack those who fulfil the talent's condition, until the talent ends.</summary>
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
