namespace kvo.battle;

/// <summary>
/// The pool of hits. Blows land all the time, so a battle uses their objects again. <see cref="Create"/> and <see
/// cref="AddBlocker"/> take one from the pool; hits from a constructor don't belong to it.
/// </summary>
public sealed partial class DamageCalculator
{
    /// <summary>
    /// Talents that a hit shares with its copies. The last one that ends gives them back. A hit from a constructor
    /// never ends, because its maker may still copy it.
    /// </summary>
    internal sealed class SharedTalents
    {
        public TalentExecutor Executor { get; } = new();
        public int Users { get; set; }
    }

    /// <summary>The pool to which it returns; null if it is used only once.</summary>
    DamageCalcManager? m_pool;

    /// <summary>
    /// Creates a usual blow. It must not be kept after it was handed to the manager or to a missile.
    /// </summary>
    internal static DamageCalculator Create(BattleObject attacker, BattleObject? blocker)
    {
        var pool = attacker.Battle.DamageCalcManager;
        var hit = Rent(pool, pool.SpareTalents.TryPop(out var talents) ? talents : new());
        hit.SetAttacker(attacker);
        hit.m_draw = true;
        hit.Aim(blocker);
        return hit;
    }

    /// <summary>Creates a repeated change of life without an attacker.</summary>
    internal static DamageCalculator Create(string cause, int damage, BattleObject blocker, eDamageCalcType type)
    {
        var pool = blocker.Battle.DamageCalcManager;
        var hit = Rent(pool, pool.SpareTalents.TryPop(out var talents) ? talents : new());
        hit.SetAttacker(null);
        hit.m_cause = cause;
        hit.m_power = damage;
        hit.m_hitType = type;
        hit.m_draw = true;
        hit.m_blocker = blocker;
        return hit;
    }

    /// <summary>Adds a hit to the pool in advance.</summary>
    internal static void AddSpare(DamageCalcManager pool)
    {
        var talents = new SharedTalents();
        pool.SpareTalents.Push(talents);
        pool.SpareHits.Push(new(talents));
    }

    /// <summary>Returns the hit to the pool.</summary>
    internal void Release()
    {
        if (m_pool is not { } pool) return;

        if (--m_attackerTalents.Users == 0)
        {
            m_attackerTalents.Executor.Forget();
            pool.SpareTalents.Push(m_attackerTalents);
        }
        m_pool = null;
        pool.SpareHits.Push(this);
    }

    static DamageCalculator Rent(DamageCalcManager? pool, SharedTalents talents)
    {
        talents.Users++;
        if (pool is null || !pool.SpareHits.TryPop(out var hit)) return new(talents) { m_pool = pool };

        hit.m_pool = pool;
        hit.m_attackerTalents = talents;
        hit.m_cause = "";
        hit.m_critical = 0;
        hit.m_effectId = 0;
        hit.m_effectOwner = null;
        hit.m_waitTime = 0;
        hit.m_waitCounter = 0;
        return hit;
    }
}
