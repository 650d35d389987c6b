using kvo.engine.formats;

namespace kvo.engine.scenario;

/// <summary>One written scene, line by line.</summary>
public sealed class ScenarioBook : DataAsset
{
    /// <summary>The name by which the scene is asked for.</summary>
    public string label = "";
    public string title = "";

    /// <summary>What the scene belongs to; empty where the game knows.</summary>
    public string chapter = "";
    public eScenarioSave saveType;
    public List<ScenarioStep> steps = [];
}
