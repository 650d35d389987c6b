/*
 * After a blow by the owner, tests the chance in the second parameter and queues a heal by a
 * percentage of the target's full life.
 */
namespace kvo.battle;

/// <summary>Heals the talent's target with each blow, independently of the damage.</summary>
[TalentKind(TalentDefine.Type.AttackRateHeal)]
public sealed class TalentActionAttackRateHeal() : TalentActionInBlow(Trigger.Attack, Activate.AfterDamageForAttacker)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (!IsActivationRandomAbility(call.Battle, GetParam(1))) return;

        // Whole-number division drops the fraction: 5 percent of 1250 heals 62.
        if (GetTargetBattleObject(call) is { } target && !IsHealBan(target))
            QueueHeal(target, target.MaxLife * GetParam(0) / 100, "攻撃時回復");
    }
}
