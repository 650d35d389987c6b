namespace kvo.battle;

public partial class PlayerData
{
    int m_level;
    int m_maxLevel;

    public override int Level => m_level;
    public override int MaxLevel => m_maxLevel;
    public bool IsLevelMax => Level == MaxLevel;

    /// <summary>All experience that the unit has ever won.</summary>
    public long LevelExp { get; private set; }

    /// <summary>The experience to the next level; 0 at the highest.</summary>
    public long NextLevelExp { get; private set; }
    public string NextLevelExpText => NextLevelExp < 1 ? "-" : NextLevelExp.ToString();

    /// <summary>The experience to the highest level.</summary>
    public long NeedMaxLevelExp { get; private set; }

    UnitRarityExperienceTable Experience => Tables.UnitExperience;

    public long GetNeedMaxLevelExp() => IsLevelMax ? 0 : Experience.GetDifferenceExp(Rarity, MaxLevel, LevelExp);

    /// <summary>How much of the present level's experience the unit has, in percent.</summary>
    public float GetNowExpRate() =>
        MaxLevel < m_level + 1 ? 100f : Experience.GetNextExpRate(Rarity, m_level, LevelExp);

    /// <summary>Changes the level without calculating the values again.</summary>
    public void SetLevel(int level) => m_level = level;
    public void SetMaxLevel(int maxLevel) => m_maxLevel = maxLevel;

    void SetupLevel(long levelExp)
    {
        m_maxLevel = Tables.GetMaxLevel(m_baseData.rarityId, Rank);
        m_level = Math.Min(Experience.GetLevel(m_baseData.rarityId, levelExp), m_maxLevel);
        LevelExp = levelExp;
        NextLevelExp = m_maxLevel >= m_level + 1
            ? Experience.GetDifferenceExp(m_baseData.rarityId, m_level + 1, levelExp) : 0;
        NeedMaxLevelExp = m_level == m_maxLevel
            ? 0 : Experience.GetDifferenceExp(m_baseData.rarityId, m_maxLevel, levelExp);
    }
}
