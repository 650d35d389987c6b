namespace kvo.battle;

/// <summary>
/// Blows fall all the time, so a battle uses their records again. What was made with a constructor never comes back
/// here; <see cref="Create"/> and <see cref="AddBlocker"/> take from what is there.
/// </summary>
public sealed partial class DamageCalculator
{
    /// <summary>
    /// Shared by a hit and its copies; whoever ends last gives it back. One that was made with a constructor never
    /// ends: its maker may still copy it.
    /// </summary>
    internal sealed class SharedTalents
    {
        public TalentExecutor Executor { get; } = new();
        public int Users { get; set; }
    }

    /// <summary>Where it goes when it is over; null for one that is only used once.</summary>
    DamageCalcManager? m_pool;

    /// <summary>An ordinary blow. Nobody keeps it after it was handed to the manager or to a missile.</summary>
    internal static DamageCalculator Create(BattleObject attacker, BattleObject? blocker)
    {
        var pool = attacker.Battle.DamageCalcManager;
        var hit = Rent(pool, pool.SpareTalents.TryPop(out var talents) ? talents : new());
        hit.SetAttacker(attacker);
        hit.m_draw = true;
        hit.Aim(blocker);
        return hit;
    }

    /// <summary>What somebody loses or gains without anybody's doing, again and again.</summary>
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

    /// <summary>One for later.</summary>
    internal static void AddSpare(DamageCalcManager pool)
    {
        var talents = new SharedTalents();
        pool.SpareTalents.Push(talents);
        pool.SpareHits.Push(new(talents));
    }

    /// <summary>It is over.</summary>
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
