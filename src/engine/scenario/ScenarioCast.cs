using kvo.engine.formats;

namespace kvo.engine.scenario;

/// <summary>All characters who can appear in the scenes of a game.</summary>
public sealed class ScenarioCast : DataAsset
{
    public List<ScenarioPerson> people = [];

    public ScenarioPerson? Find(string name) => people.Find(person => person.name == name);
}

public sealed class ScenarioPerson
{
    /// <summary>The character's name in the scenes.</summary>
    public string name = "";

    /// <summary>The name that readers see.</summary>
    public string title = "";

    /// <summary>The template of the figure; empty for somebody who is only heard.</summary>
    public string figure = "";

    /// <summary>Whether it stands on the ground behind all others, at its own size.</summary>
    public bool isBehind;
}
