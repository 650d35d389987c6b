using kvo.engine.formats;

namespace kvo.engine.scenario;

/// <summary>One written scene, line by line.</summary>
public sealed class ScenarioBook : DataAsset
{
    /// <summary>The name by which the scene is asked for.</summary>
    public string label = "";
    public string title = "";

    /// <summary>The chapter to which the scene belongs; empty if the game knows it.</summary>
    public string chapter = "";
    public eScenarioSave saveType;
    public List<ScenarioStep> steps = [];
}
