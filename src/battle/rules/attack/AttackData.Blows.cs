namespace kvo.battle;

/// <summary>What a blow does when it falls.</summary>
public sealed partial class AttackData
{
    int m_penetrationRange;
    bool m_isPenetrationAllTarget;

    /// <summary>Who stands in the line of a blow, and how far away.</summary>
    [NotState] readonly List<(float Way, BattleObject Target)> m_line = [];

    /// <param name="range">Percent of the way to the first target; 0 for none.</param>
    /// <param name="isAllTarget">Also whom it couldn't aim at.</param>
    public void SetPenetration(int range, bool isAllTarget)
    {
        m_penetrationRange = range;
        m_isPenetrationAllTarget = isAllTarget;
    }

    /// <summary>
    /// One blow, or one shot, at everybody whom it has locked on to. From now on these are its targets.
    /// </summary>
    public void Attack(Vector2 shotPos)
    {
        SettleLockTargets();
        if (m_penetrationRange > 0 && m_lockTargetList.Count > 0) AddPenetrated(m_lockTargetList[0]);
        for (int i = 0; i < m_lockTargetList.Count; i++) ActAttack(m_lockTargetList[i], shotPos);
    }

    /// <summary>The blow at one of them.</summary>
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
            battle.BuffManager.StopForAMoment(target);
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
    /// Whoever stands in the line through the first target is hit as well; somebody whom the attack has locked on to
    /// anyway is hit twice.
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
        m_line.SortInPlace(static (one, other) => one.Way.CompareTo(other.Way));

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
        // Half a field unit around everybody's place, as for the player's finger.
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
