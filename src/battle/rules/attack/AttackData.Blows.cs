namespace kvo.battle;

/// <summary>The effects of a blow when it lands.</summary>
public sealed partial class AttackData
{
    int m_penetrationRange;
    bool m_isPenetrationAllTarget;

    /// <summary>Everybody on the line of a blow, with the distance.</summary>
    [NotState] readonly List<(float Way, BattleObject Target)> m_line = [];

    /// <param name="range">Percent of the distance to the first target; 0 for none.</param>
    /// <param name="isAllTarget">Whether those are hit too who can't be attacked.</param>
    public void SetPenetration(int range, bool isAllTarget)
    {
        m_penetrationRange = range;
        m_isPenetrationAllTarget = isAllTarget;
    }

    /// <summary>Strikes or shoots once at all targets. They can't change any more after this.</summary>
    public void Attack(Vector2 shotPos)
    {
        SettleLockTargets();
        if (m_penetrationRange > 0 && m_lockTargetList.Count > 0) AddPenetrated(m_lockTargetList[0]);
        for (int i = 0; i < m_lockTargetList.Count; i++) ActAttack(m_lockTargetList[i], shotPos);
    }

    /// <summary>Strikes a single target.</summary>
    public void ActAttack(BattleObject target, Vector2 shotPos)
    {
        var battle = m_attacker.Battle;
        if (AttackType == MissileAttack && m_missile is null) return;

        var hit = DamageCalculator.Create(m_attacker, target);
        hit.SetHitType(HitType);
        hit.SetCritical(m_critical);
        if (m_missile is not null)
        {
            var missiles = battle.MissileManager;
            missiles.AddMissile(missiles.CreateMissile(m_missile, hit, shotPos, target, m_attacker.ObjectType));
            return;
        }

        hit.SetEffect(m_effect);
        battle.DamageCalcManager.Add(hit);
        if (target.IsMoving && m_attacker.HitType.IsAttack() && !target.ObjectType.Has(eBattleObjectType.Boss))
            target.StopForAMoment();
    }

    void SettleLockTargets()
    {
        var order = m_attacker.Battle.SortConfigManager;
        var targets = ReadLockTargets();
        int count = GetTargetNum();
        m_lockTargetList.Clear();
        for (int i = 0; i < targets.Count && m_lockTargetList.Count < count; i++)
            if (targets[i].IsTargetable) m_lockTargetList.Add(targets[i]);
        m_lockCandidates = null;
        order.Return(targets);
    }

    /// <summary>
    /// Adds all fighters on the line through the first target. A fighter that is a target already is hit twice.
    /// </summary>
    void AddPenetrated(BattleObject first)
    {
        var from = m_attacker.GetPosition();
        var way = first.GetPosition() - from;
        float distance = MathF.Sqrt(way.X * way.X + way.Y * way.Y);
        if (distance <= 0f) return;

        var battle = m_attacker.Battle;
        float length = m_penetrationRange / 100f * distance;
        AddToLine(battle.PlayerManager.GetBattleObjects(), from, way / distance, length);
        AddToLine(battle.EnemyManager.GetBattleObjects(), from, way / distance, length);
        AddToLine(battle.TokenManager.GetBattleObjects(), from, way / distance, length);
        m_line.SortInPlace(static (left, right) => left.Way.CompareTo(right.Way));

        var reached = m_isPenetrationAllTarget ? eEngageType.All : TargetType;
        foreach (var (_, target) in m_line)
        {
            bool isReached = IsTargetGroup(target.ObjectType) && reached.IsAttackable(target.Data.ReceiveType);
            if (isReached && target != first) m_lockTargetList.Add(target);
        }
        m_line.Clear();
    }

    void AddToLine(IReadOnlyList<BattleObject> objects, Vector2 from, Vector2 direction, float length)
    {
        // A body has a radius of half a field unit, as for the player's touches.
        const float BodyRadius = 0.5f;

        float radius = BodyRadius * m_attacker.Battle.SizeRate;
        for (int i = 0; i < objects.Count; i++)
        {
            if (!objects[i].IsTargetable) continue;

            var way = objects[i].GetPosition() - from;
            float along = way.X * direction.X + way.Y * direction.Y;
            float aside = way.X * direction.Y - way.Y * direction.X;
            float half = radius * radius - aside * aside;
            if (half < 0f) continue;

            half = MathF.Sqrt(half);
            if (along + half >= 0f && along - half <= length) m_line.Add((MathF.Max(0f, along - half), objects[i]));
        }
    }
}
