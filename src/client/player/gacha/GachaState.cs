/*
 * Keeps one GachaEnclosureState for each id that has been written. Writers go through GetOrAdd,
 * while readers leave the list as it is and take an unknown id as 0.
 */
namespace kvo.client.player;

public sealed class GachaState
{
    readonly List<GachaEnclosureState> enclosureStates = [];

    public IReadOnlyList<GachaEnclosureState> EnclosureStates => enclosureStates;

    public GachaEnclosureState? GetEnclosureState(string id) => enclosureStates.Find(state => state.Id == id);
    /// <summary>
    /// Reading can also change the held state, because its GetDrawCount first resets a count that
    /// is out of date.
    /// </summary>
    public int GetDrawCount(string id) => GetEnclosureState(id)?.GetDrawCount() ?? 0;
    public int GetStepupLoopCount(string id) => GetEnclosureState(id)?.StepupLoopCount ?? 0;

    public void AddDrawCount(string id, int count, DateTime? lastDrewAt)
    {
        var state = GetOrAdd(id);
        state.LastDrewAt = lastDrewAt;
        state.SetDrawCount(state.GetDrawCount() + count);
    }

    public void AddStepupLoopCount(string id, int count)
    {
        var state = GetOrAdd(id);
        state.StepupLoopCount = (state.StepupLoopCount ?? 0) + count;
    }

    /// <summary>
    /// Ids that are new here are added; for known ones, null values in the source change nothing.
    /// </summary>
    public void UpdateGachaStates(GachaState source)
    {
        foreach (var state in source.enclosureStates) GetOrAdd(state.Id).Update(state);
    }

    /// <summary>
    /// An unknown banner gives null, and null &gt; 0 is false.
    /// </summary>
    public bool CanDraw(string gachaId) =>
        GachaDataBase.Instance.GetEnclosure(gachaId)?.DrawsLeft(GetDrawCount(gachaId)) > 0;

    GachaEnclosureState GetOrAdd(string id)
    {
        if (GetEnclosureState(id) is { } held) return held;

        var added = new GachaEnclosureState(id);
        enclosureStates.Add(added);
        return added;
    }
}
