namespace kvo.engine.scenario;

/// <summary>
/// The places for a number of characters, in units of the canvas from its upper left corner, and their size.
/// </summary>
public sealed class ScenarioRow
{
    public float[] places = [];
    public float ground;
    public float scale = 1f;

    /// <summary>The ground for characters who stand behind all others, at their own size.</summary>
    public float groundBehind;
}
