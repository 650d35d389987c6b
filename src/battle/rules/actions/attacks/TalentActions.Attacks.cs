using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that change attacks and blows.</summary>
    static Dictionary<Type, Func<TalentAction>> Attacks => new()
    {
        [Type.Hate] = New<TalentActionHate>,
        [Type.LifeLink] = New<TalentActionLifeLink>,
        [Type.DamageUp] = New<TalentActionDamageUp>,
        [Type.DamageCut] = New<TalentActionDamageCut>,
        [Type.DamageDrain] = New<TalentActionDamageDrain>,
        [Type.DamageReflection] = New<TalentActionDamageReflection>,
        [Type.RapidFire] = New<TalentActionRapidFire>,
        [Type.MultiShot] = New<TalentActionMultiShot>,
        [Type.AdditionalAttack] = New<TalentActionAdditionalAttack>,
        [Type.PenetrationAttack] = New<TalentActionPenetrationAttack>,
        [Type.EngagementAttack] = New<TalentActionEngagementAttack>,
        [Type.ChangeHitType] = New<TalentActionChangeHitType>,
        [Type.AttackRateHeal] = New<TalentActionAttackRateHeal>,
        [Type.BlockDownPoint] = New<TalentActionBlockDownPoint>,
        [Type.BlockDownDamage] = New<TalentActionBlockDownDamage>,
        [Type.Avoidance] = New<TalentActionAvoidance>,
        [Type.Critical] = New<TalentActionCritical>,
        [Type.PlayAttack] = New<TalentActionPlayAttack>,
        [Type.ChangeAttackMotion] = New<TalentActionChangeAttackMotion>,
        [Type.AttackLockOnTarget] = New<TalentActionAttackLockOnTarget>,
    };
}
