namespace kvo.engine.scenario;

/// <summary>Where readers can keep their place in a scene.</summary>
public enum eScenarioSave
{
    /// <summary>At every line.</summary>
    Default = 0,

    /// <summary>Only at certain lines, so that the reader hears what belongs together once more.</summary>
    SavePoint = 1,

    Disable = 2,
}
