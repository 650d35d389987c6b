using kvo.engine.formats;

namespace kvo.engine.scenario;

/// <summary>Everybody who may appear in the scenes of a game.</summary>
public sealed class ScenarioCast : DataAsset
{
    public List<ScenarioPerson> people = [];

    public ScenarioPerson? Find(string name) => people.Find(person => person.name == name);
}

public sealed class ScenarioPerson
{
    /// <summary>How scenes call the person.</summary>
    public string name = "";

    /// <summary>How readers know the person.</summary>
    public string title = "";

    /// <summary>The template of the figure, none for a voice without a picture.</summary>
    public string figure = "";

    /// <summary>Whether it stands on the ground behind all others, at its own size.</summary>
    public bool isBehind;
}
