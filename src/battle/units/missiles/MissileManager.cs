namespace kvo.battle;

/// <summary>All missiles in flight.</summary>
public sealed class MissileManager(GameSystem battle)
{
    /// <summary>More missiles than there usually are at a time.</summary>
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
    /// Whether any missile is flying. While the clock stands still, only those count that were shot since then.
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

    /// <summary>Moves only missiles that were shot while the clock stood still.</summary>
    public void HeldAction()
    {
        for (int i = 0; i < m_missiles.Count;) i = m_missiles[i].IsOfHold ? Move(i) : i + 1;
    }

    /// <summary>
    /// Creates a missile with a fighter as its target. Change its settings, and then pass it to
    /// <see cref="AddMissile"/>.
    /// </summary>
    /// <param name="hit">The hit for those whom it meets; null for a missile that is only shown.</param>
    /// <param name="attackerGroup">The side on which it fights.</param>
    public Missile CreateMissile(
        cMissileData row, DamageCalculator? hit, Vector2 shotPos, BattleObject target, eBattleObjectType attackerGroup)
    {
        var missile = Create(row, hit, shotPos, attackerGroup);
        missile.AimAt(target);
        return missile;
    }

    /// <summary>Creates a missile with a place as its target.</summary>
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

    /// <summary>Called when a fighter has left, for missiles that were shot at it.</summary>
    public void LostMissileTarget(BattleObject target)
    {
        foreach (var missile in m_missiles) missile.LoseTarget(target);
    }

    /// <summary>
    /// Moves one missile, and returns the index of the next. Missiles that have ended in the last step are removed in
    /// this one.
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
