namespace kvo.client.player;

public sealed class GachaState
{
    readonly List<GachaEnclosureState> enclosureStates = [];

    public IReadOnlyList<GachaEnclosureState> EnclosureStates => enclosureStates;

    public GachaEnclosureState? GetEnclosureState(string id) => enclosureStates.Find(state => state.Id == id);
    public int GetDrawCount(string id) => GetEnclosureState(id)?.GetDrawCount() ?? 0;
    public int GetStepupLoopCount(string id) => GetEnclosureState(id)?.StepupLoopCount ?? 0;

    public void AddDrawCount(string id, int count, DateTime? lastDrewAt)
    {
        var state = GetOrAdd(id);
        state.LastDrewAt = lastDrewAt;
        state.SetDrawCount(state.GetDrawCount() + count);
    }

    public void AddStepupLoopCount(string id, int count) => GetOrAdd(id).StepupLoopCount += count;

    public void UpdateGachaStates(GachaState source)
    {
        foreach (var state in source.enclosureStates)
        {
            var held = GetOrAdd(state.Id);
            held.StepupLoopCount = state.StepupLoopCount;
            held.LastDrewAt = state.LastDrewAt;
            held.SetDrawCount(state.GetDrawCount());
        }
    }

    public bool CanDraw(string gachaId) =>
        GachaDataBase.Instance.GetEnclosure(gachaId) is { } enclosure &&
        (enclosure.execlimit_max_times < 1 || GetDrawCount(gachaId) < enclosure.execlimit_max_times);

    GachaEnclosureState GetOrAdd(string id)
    {
        if (GetEnclosureState(id) is { } held) return held;

        var added = new GachaEnclosureState(id, drawCount: 0, stepupCount: 0);
        enclosureStates.Add(added);
        return added;
    }
}
