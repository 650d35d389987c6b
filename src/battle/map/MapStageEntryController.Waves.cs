namespace kvo.battle;

/// <summary>
/// The waves of a battle. A battle without end begins again after the last one, with stronger enemies.
/// </summary>
public sealed partial class MapStageEntryController
{
    /// <summary>The entries after those that are open at the beginning.</summary>
    readonly List<int> m_callInSuccessionEntryIds = [];
    readonly ChallengeBuff? m_challengeBuff;
    readonly OrderedDictionary<eBuffType, int> m_activateBuffs = [];
    int m_nowSuccessionIndex;

    /// <summary>Counted from 1.</summary>
    public int NowWaveNumber { get; private set; } = 1;

    /// <summary>What makes the following enemies stronger, and by how much.</summary>
    public IReadOnlyDictionary<eBuffType, int> ActivateBuffs => m_activateBuffs;

    public bool IsLastWave => !m_battle.IsEndless && m_nowSuccessionIndex == m_callInSuccessionEntryIds.Count;

    /// <summary>Opens the next wave. False when there is none.</summary>
    public bool CallNextGroup()
    {
        if (m_callInSuccessionEntryIds.Count == 0) return false;

        if (m_nowSuccessionIndex == m_callInSuccessionEntryIds.Count)
        {
            if (!m_battle.IsEndless) return false;
            m_nowSuccessionIndex = 0;
        }

        AddOpenGroup(m_callInSuccessionEntryIds[m_nowSuccessionIndex++]);
        NowWaveNumber++;
        ActivateChallengeBuff();
        return true;
    }

    /// <summary>Finds the order of the entries. Each names the next one.</summary>
    void CreateMapCallInSuccessionEntryList(IReadOnlyList<oMapEntryData> entries)
    {
        foreach (var entry in entries)
        {
            if (!IsNew(entry.NextEntryId)) continue;

            if (entries.FirstOrDefault(candidate => candidate.EntryId == entry.NextEntryId) is not { } next)
            {
                Log.Warning($"存在しないEntryIDが呼び出されました [ {entry.NextEntryId} ]");
                continue;
            }
            m_callInSuccessionEntryIds.Add(next.EntryId);
            if (IsNew(next.NextEntryId)) m_callInSuccessionEntryIds.Add(next.NextEntryId);
        }

        bool IsNew(int entryId) => entryId > 0 && !m_callInSuccessionEntryIds.Contains(entryId);
    }

    void ActivateChallengeBuff()
    {
        if (m_challengeBuff is null) return;

        string text = "";
        if (m_challengeBuff.GetWaveBuffList(NowWaveNumber) is { } wave) Add(wave.buffList, wave.text);
        foreach (var assigned in m_challengeBuff.GetAssignWaveBuffList(NowWaveNumber))
            Add(assigned.buffList, assigned.text);
        if (m_battle.BossKillCount > 0)
            foreach (var assigned in m_challengeBuff.GetAssignCountBuffList(m_battle.BossKillCount))
                Add(assigned.buffList, assigned.text);
        m_battle.Stage.ChallengeBuffs(text);

        void Add(IEnumerable<cBuffData> buffs, string reason)
        {
            foreach (var buff in buffs.Where(static buff => buff.buffType != 0))
                m_activateBuffs[(eBuffType)buff.buffType] = m_activateBuffs.GetValueOrDefault((eBuffType)buff.buffType)
                    + buff.buffParam;
            text = reason;
        }
    }
}
