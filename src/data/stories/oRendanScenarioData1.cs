namespace kvo.database;

/// <summary>A scene that the game can tell.</summary>
public sealed class oRendanScenarioData1
{
    /// <summary>The name by which the scene is asked for.</summary>
    public string m_key = "";

    /// <summary>What the scene belongs to, as readers know it: a chapter, a festival, somebody.</summary>
    public string m_chapter = "";

    /// <summary>The title of the scene.</summary>
    public string m_label = "";

    /// <summary>The path of the scene's book.</summary>
    public string m_bundle = "";

    public string Key => m_key;
}
