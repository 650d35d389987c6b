namespace kvo.battle;

/// <summary>Brings the enemies onto the field at their times: entry by entry, wave by wave.</summary>
public sealed partial class MapStageEntryController
{
    /// <summary>This event begins the fight. In stages without it, the fight begins with the last entry.</summary>
    const int StartEventId = 1;

    /// <summary>This event shows a warning before enemies appear.</summary>
    const int OmenEventId = 2;

    readonly GameSystem m_battle;
    readonly OrderedDictionary<int, EntryState> m_entries = [];
    readonly List<OpenEntry> m_openEntries = [];

    /// <exception cref="StageException">The stage calls somebody or something that doesn't exist.</exception>
    public MapStageEntryController(GameSystem battle)
    {
        m_battle = battle;
        var entries = battle.Setup.Stage.Entries.Entries;
        var boot = entries.Where(static entry => entry.AutoBoot).ToList();
        var start = boot.Exists(static entry => entry.Event.Events.Any(IsStart)) ? null : boot.LastOrDefault();
        foreach (var entry in entries)
            if (!m_entries.TryAdd(entry.EntryId, CreateEntry(entry, entry == start)))
                throw Fault($"entry {entry.EntryId} stands there twice");
        CheckStage();
        CreateMapCallInSuccessionEntryList(entries);
        m_challengeBuff = battle.IsEndless
            ? battle.Setup.Tables.EndlessChallengeBuffs.GetChallengeBuff(battle.Setup.Quest.buffId) : null;
    }

    BattleTables Tables => m_battle.Setup.Tables;

    /// <summary>Opens the entries with which the battle begins.</summary>
    public void OpenFirstGroups()
    {
        foreach (var entry in m_entries.Values)
            if (entry.IsBoot) AddOpenGroup(entry.EntryId);
        ActivateChallengeBuff();
    }

    /// <summary>Opens a copy of an entry. Its times count from now on.</summary>
    public void AddOpenGroup(int entryId)
    {
        if (m_entries.TryGetValue(entryId, out var entry))
            m_openEntries.Add(new OpenEntry(m_battle, entry, m_battle.GameTime));
    }

    /// <summary>Makes everybody who comes from this entry a slave of that enemy.</summary>
    public void SetGroupSlaveMasterAppIndex(int entryId, int appIndex)
    {
        if (m_entries.TryGetValue(entryId, out var entry)) entry.SlaveMasterAppIndex = appIndex;
    }

    /// <summary>Whether everybody has come and everything has happened.</summary>
    /// <param name="isCheckNoNeedFlag">Whether enemies that needn't be beaten are ignored.</param>
    public bool IsAllEventFinished(bool isCheckNoNeedFlag)
    {
        foreach (var entry in m_openEntries)
            if (!entry.IsFinished(isCheckNoNeedFlag)) return false;
        return true;
    }

    /// <summary>All abilities that can act here, to load what they need.</summary>
    public IEnumerable<Ability> GetEntryStateAbilityList() =>
        m_entries.Values.SelectMany(static entry => entry.Events)
            .Select(stageEvent => stageEvent.CreateAbility(Tables));

    /// <summary>How many enemies of all open entries have to be beaten.</summary>
    public int GetAppEnemyTotal()
    {
        int total = 0;
        foreach (var entry in m_openEntries) total += entry.Entry.NeedDeployCount;
        return total;
    }

    // Hot: every step. Entries that open during the loop are reached as well.
    public void Action()
    {
        // Events that haven't taken effect by then are only tried again when another entry opens.
        if (IsAllEventFinished(isCheckNoNeedFlag: false)) return;

        for (int i = 0; i < m_openEntries.Count; i++)
        {
            var entry = m_openEntries[i];
            while (entry.TakeDeploy() is { } deploy) ActionDeploy(deploy, entry.Entry);
            entry.ActionEvents();
        }
    }

    static bool IsStart(oBattleEventData1 stageEvent) => stageEvent.EventId == StartEventId;

    EntryState CreateEntry(oMapEntryData entry, bool isStart) => new()
    {
        EntryId = entry.EntryId,
        IsBoot = entry.AutoBoot,
        StartTime = entry.StartTime,
        Events = [.. CreateEvents(entry, isStart).OrderBy(static stageEvent => stageEvent.Timing)],
        Deploys = [.. entry.Deploy.Deployments.OrderBy(static deploy => deploy.Timing)],
    };

    IEnumerable<cBattleEventData1> CreateEvents(oMapEntryData entry, bool isStart)
    {
        foreach (var stageEvent in entry.Event.Events)
            yield return new(stageEvent.EventId, stageEvent.Timing, stageEvent.JustFlag, []);

        // A warning is shown some time before the enemies to which it belongs.
        int lead = Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_OmenBeforeTime);
        foreach (var deploy in entry.Deploy.Deployments)
            if (Tables.GetAttribute(deploy.OmenType).Id != 0)
                yield return new(
                    OmenEventId, Math.Max(0, deploy.Timing - lead), JustFlag: true,
                    [new(new oParam1(deploy.RouteId), new oParam1(deploy.OmenType))]);

        if (isStart) yield return new(StartEventId, Timing: 0, JustFlag: true, []);
    }

    /// <summary>Checks that every enemy of the stage exists. Otherwise the player could win without a fight.</summary>
    void CheckStage()
    {
        foreach (var entry in m_entries.Values)
        {
            foreach (var stageEvent in entry.Events)
                if (Tables.BattleEventTable.GetData(stageEvent.EventId) is null)
                    throw Missing($"event {stageEvent.EventId}");
            foreach (var deploy in entry.Deploys.Where(static deploy => deploy.AppId != 0))
            {
                if (Tables.CreateEnemyData(deploy.AppId, 100) is not { } enemy) throw Missing($"enemy {deploy.AppId}");
                if (m_battle.Setup.Figures.Find(enemy) is null) throw Missing($"the figure of enemy {deploy.AppId}");
                if (m_battle.MapManager.GetEnemyRoute(deploy.RouteId) is null) throw Missing($"road {deploy.RouteId}");
            }

            StageException Missing(string what) => Fault($"entry {entry.EntryId} needs {what}, which doesn't exist");
        }
    }

    StageException Fault(string fault) => new($"Stage {m_battle.Setup.Stage.MapId} can't be played: {fault}");
}
