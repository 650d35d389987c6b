using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Lets units look to the left in stages where all enemies come from there. Without this event they look to the right.
/// </summary>
static class FacingSheets
{
    const string LookLeftEvent = "29";

    public static void Add(SheetBook book)
    {
        var lamps = book["stages/grounds"].Rows
            .ToDictionary(static ground => ground["m_layoutId"], static ground => LeftOf(ground["m_corePos"]));
        var gates = book["stages/roads"].Rows
            .ToLookup(static road => road["m_layoutId"], static road => LeftOf(road["m_points"]));
        var entries = book["stages/entries"].Rows.ToLookup(static entry => entry["m_stageId"]);
        var events = book["stages/events"];
        foreach (var stage in book["stages"].Rows)
            if (lamps.TryGetValue(stage["m_layoutId"], out float lamp)
                && gates[stage["m_layoutId"]].All(gate => gate < lamp)
                && entries[stage["m_stageId"]].FirstOrDefault() is { } first)
                events.Add(stage.Line, [stage["m_stageId"], first["m_entryId"], LookLeftEvent, "0", "1"]);
    }

    /// <summary>How far the first of these places is from the left edge. Wrong places are reported elsewhere.</summary>
    static float LeftOf(string places) => float.TryParse(places.Split(',')[0], out float left) ? left : 0f;
}
