using kvo.engine.templates;

namespace kvo.engine.formats;

/// <summary>
/// Content that the game reads as a record: tables, maps, definitions. Its fields come from a data file (see <see
/// cref="JsonMapper"/>); derived classes only declare them and offer look-ups.
/// </summary>
public abstract class DataAsset : IAsset, IMortal
{
    /// <summary>The name of the file that the record was read from.</summary>
    public string Name { get; internal set; } = "";

    public bool IsAlive { get; private set; } = true;

    /// <summary>
    /// Called once after the fields were filled, to look up pictures and sounds that they name. This may be on any
    /// thread.
    /// </summary>
    protected virtual void OnLoaded(ITemplateAssets assets) { }

    internal void Complete(string name, ITemplateAssets assets)
    {
        Name = name;
        OnLoaded(assets);
    }

    internal void Unload() => IsAlive = false;
}
