namespace kvo.battle;

/// <summary>
/// An area on the ground that hits or heals those who stand on it, again and again. It counts the steps for each of
/// them: the first hit comes after the area's interval, and somebody who leaves and comes back has to stand there for
/// the whole interval again.
/// </summary>
public sealed class DamageField
{
    public enum State
    {
        None = 0,
        Invoke = 1,
        Lost = 2,
        Max = 3,
    }

    readonly GameSystem m_battle;
    readonly DamageCalculator m_hit;
    readonly eBattleObjectType m_targetGroup;
    readonly bool m_isOwnerDeadNotDestroy;

    /// <summary>Abilities whose talents take part in each hit.</summary>
    readonly Ability[] m_abilities;

    /// <summary>
    /// Everybody on the area, with the steps since the last hit. They are few, so a list is faster than a dictionary.
    /// </summary>
    readonly List<(BattleObject Target, int Steps)> m_standing = [];
    AttackData? m_attackData;
    IReadOnlyList<BattleObject> m_excluded = [];
    int m_targetNum;
    int m_elapsedTime;
    State m_state;
    RangeData? m_range;

    internal DamageField(
        GameSystem battle, cDamageFieldData row, DamageCalculator hit, eBattleObjectType targetGroup,
        bool isOwnerDeadNotDestroy)
    {
        m_battle = battle;
        Row = row;
        m_targetGroup = targetGroup;
        m_isOwnerDeadNotDestroy = isOwnerDeadNotDestroy;
        m_hit = hit.AddBlocker(null);
        if (row.hitType != 0) m_hit.SetHitType((eDamageCalcType)row.hitType);
        m_hit.SetEffect(battle.Setup.Tables.EffectInfoTable.GetData(row.damageEffect));
        m_abilities = [.. row.ability.Select(FindAbility).OfType<Ability>()];
    }

    public cDamageFieldData Row { get; }
    public Vector2 Position { get; private set; }

    public State GetState() => m_state;

    /// <summary>Sets the attack whose order of targets is used.</summary>
    public void SetAttackData(AttackData? attackData) => m_attackData = attackData;

    /// <summary>Sets those whom it never hits.</summary>
    public void SetExcludeObjects(IReadOnlyList<BattleObject> objects) => m_excluded = objects;

    /// <summary>Sets the highest number of targets in one step; 0 for all.</summary>
    public void SetTargetNum(int count) => m_targetNum = count;

    /// <summary>Places the area. Before that it hits nobody.</summary>
    public void AfterSetup(Vector2 position)
    {
        Position = position;
        if (Row.shape == (int)eRangeShape.None) return;

        m_range = new(m_battle);
        m_range.SetShapeRange((eRangeShape)Row.shape, Row.attackRange, Row.attackBreadth, Row.attackRotate);
        m_range.SetCenterPosition(position);
    }

    /// <summary>Called when the area has ended.</summary>
    internal void Release() => m_hit.Release();

    internal void Action()
    {
        m_elapsedTime++;
        if (m_range is not null) UpdateDamage(m_range);
        if (IsLost()) m_state = State.Lost;
    }

    void UpdateDamage(RangeData range)
    {
        var order = m_battle.SortConfigManager;
        var targets = order.Rent();
        SelectTargets(range, targets);
        order.Sort(m_attackData, targets);
        if (m_targetNum > 0 && targets.Count > m_targetNum)
            targets.RemoveRange(m_targetNum, targets.Count - m_targetNum);

        for (int i = m_standing.Count - 1; i >= 0; i--)
            if (!targets.Contains(m_standing[i].Target)) m_standing.RemoveAt(i);
        foreach (var target in targets) Stand(target);
        order.Return(targets);
    }

    void SelectTargets(RangeData range, List<BattleObject> targets)
    {
        bool isForAll = m_targetGroup == eBattleObjectType.Character;
        var group = m_hit.HitType == eDamageCalcType.Heal ? m_targetGroup : m_targetGroup.GetOpponentGroup();
        if (isForAll) m_battle.CollisionManager.GetInRangeAllTarget(range, targets);
        else m_battle.CollisionManager.GetInRangeGroupTarget(group, range, targets);
        foreach (var excluded in m_excluded) targets.Remove(excluded);
    }

    /// <summary>Counts one step for somebody who stands on the area.</summary>
    void Stand(BattleObject target)
    {
        int index = IndexOf(target);
        int steps = index < 0 ? 0 : m_standing[index].Steps + 1;
        if (steps >= Row.damageDuration)
        {
            steps = 0;
            Hit(target);
        }
        if (index < 0) m_standing.Add((target, steps));
        else m_standing[index] = (target, steps);
    }

    int IndexOf(BattleObject target)
    {
        for (int i = 0; i < m_standing.Count; i++)
            if (m_standing[i].Target == target) return i;
        return -1;
    }

    void Hit(BattleObject target)
    {
        // Without an owner there is no power from which a percentage could be taken.
        if (m_hit.Attacker is null && Row is { damageRate: > 0, damageFixed: <= 0 })
            m_hit.SetPower((int)((long)target.MaxLife * Row.damageRate / 100));
        m_hit.AddAbilityTalents(m_abilities, target);
        m_battle.DamageCalcManager.Add(m_hit.AddBlocker(target));
    }

    bool IsLost() =>
        (Row.activeTime != -1 && m_elapsedTime >= Row.activeTime)
        || (!m_isOwnerDeadNotDestroy && m_hit.Attacker is Character { IsLeaving: true });

    Ability? FindAbility(int id)
    {
        var tables = m_battle.Setup.Tables;
        var row = tables.Abilities.GetLoadData(eAbilityType.Normal, id);
        return row is null ? null : new(tables, row, m_hit.Attacker?.Data);
    }
}
