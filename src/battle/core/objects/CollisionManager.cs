namespace kvo.battle;

/// <summary>Finds out in every step who is within whose reach.</summary>
public sealed partial class CollisionManager(GameSystem battle)
{
    /// <summary>
    /// The places and radii, and a list of the fighters in the same order, because everybody is checked against
    /// everybody.
    /// </summary>
    [NotState]
    readonly CollisionField m_field = new(battle);

    // Hot: everybody against everybody, in every step.
    /// <summary>
    /// Fills the lists of targets and of enemies that can be blocked. They don't distinguish friends from enemies yet.
    /// </summary>
    public void Action()
    {
        m_field.Clear();
        Add(battle.PlayerManager.GetBattleObjects());
        int enemies = m_field.Count;
        Add(battle.EnemyManager.GetBattleObjects());
        int tokens = m_field.Count;
        Add(battle.TokenManager.GetBattleObjects());

        for (int i = 0; i < m_field.Count; i++)
        {
            var checker = m_field[i];
            if (i >= tokens && !((Token)checker).IsAttackToken) continue;

            m_field.Fill(checker.TargetObjects, checker.RangeData, 0, m_field.Count);
            if (checker.BlockRangeData is { } blockRange) FillBlocks(checker.BlockObjects, blockRange, enemies, tokens);
        }
        m_field.Clear();
    }

    void Add<T>(List<T> objects) where T : BattleObject
    {
        foreach (var fighter in objects)
            if (fighter.IsActiveCollider) m_field.Add(fighter);
    }

    /// <summary>Only enemies on the ground can be blocked.</summary>
    void FillBlocks(List<BattleObject> blocks, RangeData range, int begin, int end)
    {
        m_field.Fill(blocks, range, begin, end);
        if (blocks.Count > 0) blocks.RemoveAll(static enemy => enemy.Data.ReceiveType != eEngageType.Ground);
    }
}
