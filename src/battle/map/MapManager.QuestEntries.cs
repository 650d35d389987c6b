namespace kvo.battle;

/// <summary>The quest's own abilities, and those of the training that the player has chosen for it.</summary>
public sealed partial class MapManager
{
    // Sorted by time, and by their order in the table.
    IReadOnlyList<QuestEntry> m_starting = [];
    IReadOnlyList<QuestEntry> m_ending = [];
    int m_started;
    int m_ended;
    Ability? m_trainingStatusAbility;

    /// <summary>The changes to all units and enemies before they enter; null for none.</summary>
    public Ability? GetTrainingStatusAbility() => m_trainingStatusAbility;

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

    /// <summary>The cards of those whom the quest's own talents add to the player's team.</summary>
    public IEnumerable<int> GetExtraPlayerIndexes() =>
        m_starting.SelectMany(static entry => entry.GetExtraPlayerIndexes());
}
