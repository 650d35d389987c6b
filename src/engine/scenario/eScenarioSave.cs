namespace kvo.engine.scenario;

/// <summary>Where readers of a scene can keep their place.</summary>
public enum eScenarioSave
{
    /// <summary>At every line.</summary>
    Default = 0,

    /// <summary>Only at some lines: whoever comes back hears again what belongs together.</summary>
    SavePoint = 1,

    Disable = 2,
}
