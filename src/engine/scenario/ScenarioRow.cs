namespace kvo.engine.scenario;

/// <summary>
/// Where a number of people stands, in units of the canvas from its upper left corner, and how large they are.
/// </summary>
public sealed class ScenarioRow
{
    public float[] places = [];
    public float ground;
    public float scale = 1f;

    /// <summary>The ground of those who stand behind all others, at their own size.</summary>
    public float groundBehind;
}
