namespace kvo.client.player;

public sealed partial class QuestData
{
    public int PlayerExp => m_row.playerExp;
    public int UnitExp => m_row.unitExp;
    public int Gold => m_row.gold;

    public IEnumerable<cReward> GetBeginningRewards() => Named(m_row.beginningRewardtable.Rewards);
    public IEnumerable<cReward> GetHighRankRewards() => Named(m_row.highLevelRewardtable.Rewards);
    public IEnumerable<cProbabilityReward> GetClearRewardArrays() => Named(m_row.cleartable.Rewards);
    public IEnumerable<cProbabilityReward> GetDropRewardArrays() => Named(m_row.droptable.Rewards);

    // Abilities that units can carry

    /// <summary>How often the player has won each ability in this quest.</summary>
    public IReadOnlyDictionary<int, int> AcquiredSubSkills => m_record.subskills;
    public int GetAcquiredSubSkillCount(int subSkillId) => m_record.subskills.GetValueOrDefault(subSkillId);

    /// <param name="useNextTable">Whether to skip tables whose rare ability the player has won already.</param>
    public cSubSkillPrizeTable? GetSubSkillPrizeTable(bool useNextTable)
    {
        var table = SubSkillPrizeTableDataBase.Instance.GetPrizeTable(m_row.subSkillPrizeTableId);
        while (useNextTable && IsAcquiredUniqueSubSkill(table) && table!.GetNextTableId() is { Length: > 0 } next)
            table = SubSkillPrizeTableDataBase.Instance.GetPrizeTable(next);
        return table;
    }

    /// <summary>Whether the player has won the rare ability of the quest's first table.</summary>
    public bool IsAcquiredUniqueSubSkill() => IsAcquiredUniqueSubSkill(GetSubSkillPrizeTable(useNextTable: false));

    public bool IsAcquiredUniqueSubSkill(cSubSkillPrizeTable? table) =>
        table?.FindUniqueSubSkillPrize() is { } prize && GetAcquiredSubSkillCount(prize.subSkillId) > 0;

    /// <summary>
    /// Whether the quest's story is new to the player. Golden doors tell theirs until they have given their rare
    /// ability.
    /// </summary>
    public bool IsStoryNew => Category == eQuestCategory.PremiumDungeon ? !IsAcquiredUniqueSubSkill() : Rank == 0;

    static IEnumerable<T> Named<T>(IEnumerable<T> rewards) where T : cReward =>
        rewards.Where(static reward => reward is { Category.Length: > 0, Name.Length: > 0 });
}
