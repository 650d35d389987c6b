using kvo.engine.formats;

namespace kvo.engine.scenario;

/// <summary>One written scene, line by line.</summary>
public sealed class ScenarioBook : DataAsset
{
    /// <summary>The name by which the scene is asked for.</summary>
    public string label = "";
    public string title = "";
    public List<ScenarioStep> steps = [];
}
