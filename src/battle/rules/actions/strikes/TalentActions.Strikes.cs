using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that hurt, heal or kill without an attack.</summary>
    static Dictionary<Type, Func<TalentAction>> Strikes => new()
    {
        [Type.DirectAttackRate] = New<TalentActionDirectAttackRate>,
        [Type.DirectAttackActual] = New<TalentActionDirectAttackActual>,
        [Type.DirectHeal] = New<TalentActionDirectHeal>,
        [Type.DamageField] = New<TalentActionDamageField>,
        [Type.HealCoreLife] = New<TalentActionHealCoreLife>,
        [Type.DrawMissile] = New<TalentActionDrawMissile>,
        [Type.Death] = New<TalentActionDeath>,
        [Type.AttackPlayerToEnemy] = New<TalentActionAttackPlayerToEnemy>,
        [Type.AttackEnemyToPlayer] = New<TalentActionAttackEnemyToPlayer>,
        [Type.Revival] = New<TalentActionRevival>,
        [Type.DirectAttackPower] = New<TalentActionDirectAttackPower>,
        [Type.ChangeHP] = New<TalentActionChangeHP>,
    };
}
