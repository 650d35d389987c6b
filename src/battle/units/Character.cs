namespace kvo.battle;

/// <summary>A fighter with legs: he waits, walks, attacks, falls, and may come back.</summary>
public abstract partial class Character(GameSystem battle) : BattleObject(battle)
{
    /// <summary>Numbers that special actions set and conditions of talents ask for.</summary>
    readonly List<int> m_extraConditionIndices = [];

    public IReadOnlyList<int> GetExtraConditionIndices() => m_extraConditionIndices;

    public void AddExtraConditionIndex(int index)
    {
        if (!m_extraConditionIndices.Contains(index)) m_extraConditionIndices.Add(index);
    }

    public void RemoveExtraConditionIndex(int index) => m_extraConditionIndices.Remove(index);
}
