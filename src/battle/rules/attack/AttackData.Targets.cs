namespace kvo.battle;

/// <summary>The targets of an attack.</summary>
/// <remarks>
/// Targets are a rule and not a list: until the blow lands, each reading looks again for those who are within reach,
/// in their present order. Code that stores the result as a list hits others than recorded battles did.
/// </remarks>
public sealed partial class AttackData
{
    /// <summary>The table's number for <see cref="TargetAll"/>.</summary>
    const int Everybody = 999;

    /// <summary>
    /// The list in which targets are looked for. It is filled again in each step; null when a blow has fixed its
    /// targets.
    /// </summary>
    List<BattleObject>? m_lockCandidates;
    bool m_isLockOnBlocker;

    /// <summary>
    /// The enemies that were blocked when the attack began, and those that have been blocked since. When one of them
    /// is released, this list no longer changes, so that a blow that has begun still hits it.
    /// </summary>
    List<BattleObject> m_lockBlockList = new(4);
    bool m_isLockOnBlocks;

    /// <summary>The targets of the last blow.</summary>
    List<BattleObject> m_lockTargetList = new(4);
    Vector2 m_lastTargetPos;
    Predicate<BattleObject>? m_selectAttackTargetFunction;

    /// <summary>The present targets. They can change at any time, so read them only when you need them.</summary>
    public IReadOnlyList<BattleObject> LockTargetList
    {
        get
        {
            var targets = ReadLockTargets();
            BattleObject[] now = [.. targets];
            m_attacker.Battle.SortConfigManager.Return(targets);
            return now;
        }
    }

    public bool IsLockTarget => LockTarget is not null;

    /// <summary>The number of present targets.</summary>
    public int LockTargetCount
    {
        get
        {
            var targets = ReadLockTargets();
            int count = targets.Count;
            m_attacker.Battle.SortConfigManager.Return(targets);
            return count;
        }
    }

    /// <summary>The first of the present targets.</summary>
    public BattleObject? LockTarget
    {
        get
        {
            var targets = ReadLockTargets();
            var first = targets is [var target, ..] ? target : null;
            m_attacker.Battle.SortConfigManager.Return(targets);
            return first;
        }
    }

    /// <summary>How many targets one attack hits.</summary>
    public int GetTargetNum() =>
        TargetNum == TargetAll || m_multiShotNum == TargetAll ? Everybody : Math.Max(TargetNum, m_multiShotNum);

    /// <param name="candidates">A list that is filled again in each step. The targets are found in it each time they
    /// are read.</param>
    /// <param name="isBlockerOnly">Whether only blocked enemies are targets.</param>
    public bool LockOnTarget(List<BattleObject> candidates, bool isBlockerOnly)
    {
        if (GetTargetNum() == 0) return false;

        m_lockCandidates = candidates;
        m_isLockOnBlocker = isBlockerOnly;
        m_lockBlockList.Clear();
        m_lockBlockList.AddRange(m_blockList);
        m_isLockOnBlocks = true;
        if (LockTarget is not { } first) return false;

        m_lastTargetPos = first.GetPosition();
        return true;
    }

    public void ClearTarget()
    {
        m_lockCandidates = null;
        m_lockTargetList.Clear();
    }

    /// <summary>Sets a further condition for targets.</summary>
    public void SetSelectAttackTargetFunction(Predicate<BattleObject>? function) =>
        m_selectAttackTargetFunction = function;

    /// <summary>Whether fighters of this side can be targets: enemies, or friends if the attack heals.</summary>
    public bool IsTargetGroup(eBattleObjectType group) => HitType switch
    {
        eDamageCalcType.Physical or eDamageCalcType.Magic or eDamageCalcType.Ignore => !AttackerGroup.IsFriend(group),
        eDamageCalcType.Heal => AttackerGroup.IsFriend(group),
        _ => false,
    };

    public bool IsTarget(BattleObject target) =>
        (HitType != eDamageCalcType.Heal || NeedsHealing(target))
        && IsTargetGroup(target.ObjectType)
        && TargetType.IsAttackable(target.Data.ReceiveType);

    /// <summary>The place of the first target, or else of a blocked enemy, or else of the last target.</summary>
    public Vector2 GetTargetPos()
    {
        if ((LockTarget ?? BlockCharacter) is { } target) m_lastTargetPos = target.GetPosition();
        return m_lastTargetPos;
    }

    public Vector2 GetAttackerPosition() => m_attacker.GetPosition();

    bool NeedsHealing(BattleObject target) =>
        !target.IsToken && target.Life < target.MaxLife + HealingLimit
        && target is not Character { Status.IsHealBan: true };

    /// <summary>Reads the targets into a list that has to be given back.</summary>
    // Hot: everybody who looks for targets.
    List<BattleObject> ReadLockTargets()
    {
        var order = m_attacker.Battle.SortConfigManager;
        var targets = order.Rent();
        if (m_lockCandidates is null)
        {
            targets.AddRange(m_lockTargetList);
            return targets;
        }

        if (m_isLockOnBlocker || TargetType == eEngageType.Block)
            foreach (var blocked in m_lockBlockList) AddTargetable(targets, blocked);
        if (!m_isLockOnBlocker)
            foreach (var candidate in m_lockCandidates) SelectAttackTarget(candidate, targets);
        order.Sort(this, targets);
        return targets;
    }

    void SelectAttackTarget(BattleObject candidate, List<BattleObject> targets)
    {
        if (IsTarget(candidate) && IsSeen(candidate) && m_selectAttackTargetFunction?.Invoke(candidate) != false)
            AddTargetable(targets, candidate);
    }

    /// <summary>
    /// Whether the fighter can be seen. Hidden fighters are only seen by friends and by those who are blocked by them.
    /// </summary>
    bool IsSeen(BattleObject candidate) =>
        HitType == eDamageCalcType.Heal || !candidate.IsCovert || IsBlockingTarget(candidate);

    static void AddTargetable(List<BattleObject> targets, BattleObject target)
    {
        if (target.IsTargetable && !targets.Contains(target)) targets.Add(target);
    }
}
