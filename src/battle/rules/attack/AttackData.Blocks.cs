namespace kvo.battle;

/// <summary>The enemies that the owner blocks. Both sides remember each other.</summary>
public sealed partial class AttackData
{
    List<BattleObject> m_blockList = new(4);
    Predicate<BattleObject>? m_selectBlockTargetFunction;

    /// <summary>In the order in which they were blocked.</summary>
    public IReadOnlyList<BattleObject> BlockList => m_blockList;
    public BattleObject? BlockCharacter => m_blockList is [var first, ..] ? first : null;
    public bool IsBlocking => m_blockList.Count > 0;
    public bool IsBlockingTarget(BattleObject target) => m_blockList.Contains(target);

    /// <summary>The priority of a blocked enemy. The first one has the highest; 0 for all others.</summary>
    public int GetBlockPriority(BattleObject target)
    {
        int index = m_blockList.IndexOf(target);
        return index < 0 ? 0 : m_blockList.Count - index;
    }

    /// <summary>Sets a further condition for enemies that can be blocked.</summary>
    public void SetSelectBlockTargetFunction(Predicate<BattleObject>? function) =>
        m_selectBlockTargetFunction = function;

    /// <summary>Releases enemies that have left or that are too many, and blocks others in their place.</summary>
    // Hot: every unit, every step.
    public void UpdateBlock(List<BattleObject> inRange)
    {
        int stayed = 0;
        for (int i = 0; i < m_blockList.Count;)
        {
            var blocked = m_blockList[i];
            if (stayed < BlockNum && inRange.Contains(blocked))
            {
                stayed++;
                i++;
            }
            else DeregisterBlock(blocked, isMutual: true);
        }
        if (m_blockList.Count < BlockNum && inRange.Count > 0) BlockMore(inRange);
    }

    /// <summary>Blocks enemies on the way between two circles: all those that are ready to attack the unit.</summary>
    public void UpdateMovingBlock(List<BattleObject> inRange)
    {
        ClearBlock();
        for (int i = 0; i < inRange.Count; i++)
        {
            var enemy = inRange[i];
            bool attacks = !enemy.IsBlocking && enemy.IsAttackReady && enemy.AttackData.IsTarget(m_attacker);
            if (attacks && m_attacker.InBlockRange(enemy)) RegisterBlock(enemy, isMutual: true);
        }
    }

    /// <param name="isMutual">Whether the other side remembers it too.</param>
    public void RegisterBlock(BattleObject target, bool isMutual)
    {
        ReBlock(target);
        if (isMutual) target.AttackData.ReBlock(m_attacker);
    }

    /// <inheritdoc cref="RegisterBlock"/>
    public void DeregisterBlock(BattleObject target, bool isMutual)
    {
        m_blockList.Remove(target);
        m_isLockOnBlocks = false;
        if (isMutual) target.AttackData.DeregisterBlock(m_attacker, isMutual: false);
    }

    public void ClearBlock()
    {
        foreach (var blocked in m_blockList) blocked.AttackData.DeregisterBlock(m_attacker, isMutual: false);
        m_blockList.Clear();
        if (m_isLockOnBlocks) m_lockBlockList.Clear();
    }

    /// <summary>Blocks an enemy, while only this side remembers it.</summary>
    public void ReBlock(BattleObject? target)
    {
        if (target is null || m_blockList.Contains(target)) return;

        m_blockList.Add(target);
        if (m_isLockOnBlocks) m_lockBlockList.Add(target);
    }

    /// <summary>Uses the list of another fighter from now on. A token does that with the one who carries it.</summary>
    public void ShareBlockList(AttackData carrier) => m_blockList = carrier.m_blockList;

    void BlockMore(List<BattleObject> inRange)
    {
        var order = m_attacker.Battle.SortConfigManager;
        var candidates = order.Rent();
        for (int i = 0; i < inRange.Count; i++)
        {
            var enemy = inRange[i];
            if (!enemy.IsBlocking && m_selectBlockTargetFunction?.Invoke(enemy) != false) candidates.Add(enemy);
        }
        order.Sort(this, candidates);

        for (int i = 0; i < candidates.Count && m_blockList.Count < BlockNum; i++)
            RegisterBlock(candidates[i], isMutual: true);
        order.Return(candidates);
    }
}
