namespace kvo.battle;

/// <summary>
/// What a quest does to everybody by itself: its own rules, and the training that the player has chosen for it.
/// </summary>
public sealed partial class MapManager
{
    // By their time; those of the same time in the order of their table.
    IReadOnlyList<QuestEntry> m_starting = [];
    IReadOnlyList<QuestEntry> m_ending = [];
    int m_started;
    int m_ended;
    Ability? m_trainingStatusAbility;

    /// <summary>What it makes of all units and enemies before they enter; null for nothing.</summary>
    public Ability? GetTrainingStatusAbility() => m_trainingStatusAbility;

    /// <summary>Before the first step, whatever a battle must have loaded is asked of them.</summary>
    public IEnumerable<TalentGroup> QuestEntries => m_starting;

    void CreateQuestEntries()
    {
        var tables = m_battle.Setup.Tables;
        var menus = tables.TrainingMenuTable.GetData(m_battle.Setup.TrainingMenuIds)
            .Select(static menu => menu.training_id);
        cQuestTrainingData[] rows =
            [.. tables.QuestTrainingTable.GetData(Quest.trainingIds), .. tables.QuestTrainingTable.GetData(menus)];

        QuestEntry[] entries = [.. rows.Select(static row => new QuestEntry(row))];
        m_starting = [.. entries.OrderBy(static entry => entry.StartTime)];
        m_ending = [.. entries.OrderBy(static entry => entry.EndTime)];

        List<cAbilityTalent> status = [.. rows.SelectMany(static row => row.talentList).Where(QuestEntry.IsStatus)];
        m_trainingStatusAbility = status.Count == 0
            ? null : new Ability(tables, new cAbilityData { talentList = status }, null);
    }

    void ActionStartEntryEvent()
    {
        while (m_started < m_starting.Count && m_battle.GameTime >= m_starting[m_started].StartTime)
            m_starting[m_started++].Start(m_battle);
    }

    void ActionEndEntryEvent()
    {
        while (m_ended < m_ending.Count && m_battle.GameTime >= m_ending[m_ended].EndTime) m_ending[m_ended++].End();
    }

    /// <summary>Cards of those whom the quest's own talents send to the player's team.</summary>
    public IEnumerable<int> GetExtraPlayerIndexes() =>
        m_starting.SelectMany(static entry => entry.GetExtraPlayerIndexes());
}
