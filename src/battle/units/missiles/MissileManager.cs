namespace kvo.battle;

/// <summary>All shots on their way.</summary>
public sealed class MissileManager(GameSystem battle)
{
    /// <summary>More than mostly fly at a time.</summary>
    const int Spares = 16;

    readonly List<Missile> m_missiles = new(Spares);
    int m_shotCount;

    [NotState]
    readonly Stack<NormalMissile> m_spareMissiles =
        new(Enumerable.Range(0, Spares).Select(_ => new NormalMissile(battle)));
    [NotState] readonly Stack<LaserMissile> m_spareLasers = [];

    /// <summary>In the order in which they were shot.</summary>
    public IReadOnlyList<Missile> Missiles => m_missiles;

    /// <summary>
    /// Some missile is flying. While the clock stands still, only those count that were shot since then.
    /// </summary>
    public bool IsEnableDoingMissile
    {
        get
        {
            foreach (var missile in m_missiles)
                if (missile.IsOfHold || !battle.Loop.IsHeld) return true;
            return false;
        }
    }

    public void Action()
    {
        for (int i = 0; i < m_missiles.Count;)
        {
            m_missiles[i].IsOfHold = false;
            i = Move(i);
        }
    }

    /// <summary>Only those fly that were shot while the clock stood still.</summary>
    public void HeldAction()
    {
        for (int i = 0; i < m_missiles.Count;) i = m_missiles[i].IsOfHold ? Move(i) : i + 1;
    }

    /// <summary>Makes a shot at somebody. After its settings it is handed to <see cref="AddMissile"/>.</summary>
    /// <param name="hit">What it does to whom it meets; null for one that is only seen.</param>
    /// <param name="attackerGroup">On whose side it flies.</param>
    public Missile CreateMissile(
        cMissileData row, DamageCalculator? hit, Vector2 shotPos, BattleObject target, eBattleObjectType attackerGroup)
    {
        var missile = Create(row, hit, shotPos, attackerGroup);
        missile.AimAt(target);
        return missile;
    }

    /// <summary>Makes a shot at a place.</summary>
    /// <inheritdoc cref="CreateMissile(cMissileData, DamageCalculator, Vector2, BattleObject, eBattleObjectType)"/>
    public Missile CreateMissile(
        cMissileData row, DamageCalculator? hit, Vector2 shotPos, Vector2 targetPos, eBattleObjectType attackerGroup)
    {
        var missile = Create(row, hit, shotPos, attackerGroup);
        missile.AimAt(targetPos);
        return missile;
    }

    public void AddMissile(Missile missile)
    {
        missile.IsOfHold = battle.Loop.IsHeld;
        m_missiles.Add(missile);
    }

    /// <summary>Somebody is gone: whatever was shot at him loses him.</summary>
    public void LostMissileTarget(BattleObject target)
    {
        foreach (var missile in m_missiles) missile.LoseTarget(target);
    }

    /// <summary>
    /// One step of one of them; the answer is the place of the next. Whatever ended in its last step is gone in this
    /// one.
    /// </summary>
    int Move(int index)
    {
        if (m_missiles[index].GetState() == Missile.State.Lost)
        {
            Release(m_missiles[index]);
            m_missiles.RemoveAt(index);
            return index;
        }
        m_missiles[index].Action();
        return index + 1;
    }

    Missile Create(cMissileData row, DamageCalculator? hit, Vector2 shotPos, eBattleObjectType attackerGroup)
    {
        Missile missile = row.blastShape == eRangeShape.Laser
            ? m_spareLasers.TryPop(out var laser) ? laser : new LaserMissile(battle)
            : m_spareMissiles.TryPop(out var spare) ? spare : new NormalMissile(battle);
        missile.Shoot(++m_shotCount, row, hit, shotPos, attackerGroup);
        return missile;
    }

    void Release(Missile missile)
    {
        missile.Release();
        if (missile is NormalMissile normal) m_spareMissiles.Push(normal);
        else if (missile is LaserMissile laser) m_spareLasers.Push(laser);
    }
}
