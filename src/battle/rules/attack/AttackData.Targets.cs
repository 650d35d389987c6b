namespace kvo.battle;

/// <summary>Whom it aims at.</summary>
/// <remarks>
/// What it locks on to is a rule and no list: until the blow falls, each reading looks anew at who is within reach at
/// that moment, and in which order. Whoever keeps the answer as a list hits others than recorded battles did.
/// </remarks>
public sealed partial class AttackData
{
    /// <summary>Stands for <see cref="TargetAll"/>.</summary>
    const int Everybody = 999;

    /// <summary>Among whom it looks, filled anew in every step; null after a blow has settled whom it hits.</summary>
    IEnumerable<BattleObject>? m_lockCandidates;
    bool m_isLockOnBlocker;

    /// <summary>
    /// Whom it blocked when it locked on, and whom it has stopped since. As soon as it lets somebody go, this list
    /// stays as it is: a blow that has begun still falls on him.
    /// </summary>
    List<BattleObject> m_lockBlockList = new(4);
    bool m_isLockOnBlocks;

    /// <summary>Whom the last blow hit.</summary>
    List<BattleObject> m_lockTargetList = new(4);
    Vector2 m_lastTargetPos;
    Predicate<BattleObject>? m_selectAttackTargetFunction;

    /// <summary>Whom it has locked on to, at this moment. So read it when you need it, and never earlier.</summary>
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

    /// <summary>How many it has locked on to.</summary>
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

    /// <summary>The first of them.</summary>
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

    /// <summary>How many one attack hits.</summary>
    public int GetTargetNum() =>
        TargetNum == TargetAll || m_multiShotNum == TargetAll ? Everybody : Math.Max(TargetNum, m_multiShotNum);

    /// <param name="candidates">A list that is filled anew in each step: it is read again with the targets.</param>
    /// <param name="isBlockerOnly">Only whom it blocks.</param>
    public bool LockOnTarget(IEnumerable<BattleObject> candidates, bool isBlockerOnly)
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

    /// <summary>A further test of whom it attacks.</summary>
    public void SetSelectAttackTargetFunction(Predicate<BattleObject>? function) =>
        m_selectAttackTargetFunction = function;

    /// <summary>Whose side its blows are for: enemies, or friends if they heal.</summary>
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

    /// <summary>Where the first target is, or else whom it blocks, or else where the last one was.</summary>
    public Vector2 GetTargetPos()
    {
        if ((LockTarget ?? BlockCharacter) is { } target) m_lastTargetPos = target.GetPosition();
        return m_lastTargetPos;
    }

    public Vector2 GetAttackerPosition() => m_attacker.GetPosition();

    bool NeedsHealing(BattleObject target) =>
        !target.IsToken && target.Life < target.MaxLife + HealingLimit
        && target is not Character { Status.IsHealBan: true };

    /// <summary>Into a list that has to be given back.</summary>
    // Hot: whoever waits for somebody to attack.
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
        if (!m_isLockOnBlocker) SelectAttackTargets(m_lockCandidates, targets);
        order.Sort(this, targets);
        return targets;
    }

    void SelectAttackTargets(IEnumerable<BattleObject> candidates, List<BattleObject> targets)
    {
        // Walking a list by index spares an object at each reading.
        if (candidates is List<BattleObject> list)
            for (int i = 0; i < list.Count; i++) SelectAttackTarget(list[i], targets);
        else
            foreach (var candidate in candidates) SelectAttackTarget(candidate, targets);
    }

    void SelectAttackTarget(BattleObject candidate, List<BattleObject> targets)
    {
        if (IsTarget(candidate) && IsSeen(candidate) && m_selectAttackTargetFunction?.Invoke(candidate) != false)
            AddTargetable(targets, candidate);
    }

    /// <summary>Whoever hides is only found by friends and by whom he is held up.</summary>
    bool IsSeen(BattleObject candidate) =>
        HitType == eDamageCalcType.Heal || !candidate.IsCovert || IsBlockingTarget(candidate);

    static void AddTargetable(List<BattleObject> targets, BattleObject target)
    {
        if (target.IsTargetable && !targets.Contains(target)) targets.Add(target);
    }
}
