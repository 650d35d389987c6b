/*
 * Keeps the player's missions by id together with the counters that they share. A newer
 * MissionState is merged in through UpdateMissionStates, which changes held objects in place and
 * adds new ones. Both construction and merging end in SetCounters, which links each mission to its
 * counter.
 */
namespace kvo.client.player;

/// <summary>The player's missions. The server decides which are achieved; the client only shows that.</summary>
public sealed class MissionState
{
    readonly Dictionary<int, MissionItemState> itemStates = [];
    readonly List<MissionProgressCounter> counters = [];

    public MissionState() { }

    public MissionState(IEnumerable<MissionItemState> states, IEnumerable<MissionProgressCounter> counters)
    {
        // States without a row are dropped here, which is why SetCounters can rely on MissionData;
        // of two with the same id, the later one stays.
        foreach (var state in states)
            if (state.MissionData != null) itemStates[state.MissionId] = state;
        this.counters.AddRange(counters);
        SetCounters();
    }

    public IEnumerable<MissionItemState> MissionStates => itemStates.Values;

    /// <summary>
    /// Whether the reward of any mission can be received. Missions for new players have their own mark.
    /// </summary>
    public bool HasReward => itemStates.Values.Any(
        static state => state is { IsAchieved: true, IsOfBeginnerPanel: false });

    public MissionItemState? GetMissionState(int missionId) => itemStates.GetValueOrDefault(missionId);

    public void UpdateMissionStates(MissionState other)
    {
        // Missions that the other state doesn't mention stay as they are.
        foreach (var (id, state) in other.itemStates)
        {
            if (itemStates.TryGetValue(id, out var held)) held.Update(state);
            else itemStates[id] = state;
        }
        foreach (var counter in other.counters)
        {
            if (counters.Find(held => held.Id == counter.Id) is { } held) held.Update(counter);
            else counters.Add(counter);
        }
        // Updated missions now point to the other state's counters, or to none if it brought none,
        // so they are linked to the held ones again.
        SetCounters();
    }

    public void Clear()
    {
        itemStates.Clear();
        counters.Clear();
    }

    void SetCounters()
    {
        if (itemStates.Count == 0) return;

        var byId = new Dictionary<string, MissionProgressCounter>();
        // The first counter with an Id wins, the same one that Find updates during a merge.
        foreach (var counter in counters) byId.TryAdd(counter.Id, counter);
        // Without a matching counter this sets null, and Progress falls back on the condition.
        foreach (var state in itemStates.Values)
            state.Counter = byId.GetValueOrDefault(state.MissionData!.CounterFullName);
    }
}
