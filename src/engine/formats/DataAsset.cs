namespace kvo.engine.formats;

/// <summary>
/// Content that the game reads as a record: tables, maps, definitions. Its fields come from a data file
/// (see <see cref="JsonMapper"/>); an heir only declares them and offers look-ups.
/// </summary>
public abstract class DataAsset : IAsset, IMortal
{
    /// <summary>The file's name.</summary>
    public string Name { get; internal set; } = "";

    public bool IsAlive { get; private set; } = true;

    internal void Unload() => IsAlive = false;
}
