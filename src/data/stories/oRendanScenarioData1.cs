namespace kvo.database;

/// <summary>A scene that the game can tell.</summary>
public sealed class oRendanScenarioData1
{
    /// <summary>The name with which the scene is requested.</summary>
    public string m_key = "";

    /// <summary>The chapter, festival or character to which the scene belongs, as readers know it.</summary>
    public string m_chapter = "";

    /// <summary>The title of the scene.</summary>
    public string m_label = "";

    /// <summary>The path of the scene's book.</summary>
    public string m_bundle = "";

    public string Key => m_key;
}
