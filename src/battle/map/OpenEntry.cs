namespace kvo.battle;

/// <summary>
/// An entry that is running. The same one can be opened several times, each time with its own clock.
/// </summary>
/// <param name="callTime">The game time at which it was opened.</param>
sealed class OpenEntry(GameSystem battle, EntryState entry, int callTime)
{
    enum ActiveState
    {
        Still,

        /// <summary>Its time has come, but it hasn't taken effect yet.</summary>
        Continue,
        Done,
    }

    readonly ActiveState[] m_events = new ActiveState[entry.Events.Count];
    readonly Ability[] m_abilities =
        [.. entry.Events.Select(stageEvent => stageEvent.CreateAbility(battle.Setup.Tables))];
    readonly TalentExecutor m_executor = new();
    int m_eventIndex;
    int m_deployIndex;
    int m_neededDeploys = entry.NeedDeployCount;

    public EntryState Entry => entry;

    /// <summary>Whether everybody has come and everything has happened.</summary>
    /// <param name="isCheckNoNeedFlag">Whether enemies that needn't be beaten are ignored.</param>
    public bool IsFinished(bool isCheckNoNeedFlag) =>
        m_eventIndex == m_events.Length
        && (isCheckNoNeedFlag ? m_neededDeploys == 0 : m_deployIndex == entry.Deploys.Count);

    /// <summary>The next enemy whose time has come; null when none is due.</summary>
    public oMapDeployData1? TakeDeploy()
    {
        if (m_deployIndex == entry.Deploys.Count || !IsDue(entry.Deploys[m_deployIndex].Timing)) return null;

        var deploy = entry.Deploys[m_deployIndex++];
        if (EntryState.IsNeeded(deploy)) m_neededDeploys--;
        return deploy;
    }

    public void ActionEvents()
    {
        for (int i = 0; i < m_events.Length && IsDue(entry.Events[i].Timing); i++)
        {
            if (m_events[i] == ActiveState.Done) continue;
            if (m_events[i] == ActiveState.Still) m_eventIndex++;

            bool isEffective =
                m_abilities[i].RegistExeTalentData(m_executor, Trigger.BattleEvent, new(battle));
            m_events[i] = isEffective || entry.Events[i].JustFlag ? ActiveState.Done : ActiveState.Continue;
        }
    }

    bool IsDue(int timing) => battle.GameTime >= callTime + entry.StartTime + timing;
}
