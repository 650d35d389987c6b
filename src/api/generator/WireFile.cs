namespace kvo.api.generator;

/// <summary>A description file: operations, records, and what is wrong with it.</summary>
sealed class WireFile(string path)
{
    public readonly string Path = path;
    public readonly List<WireOperation> Operations = [];

    /// <summary>The records that have a name, and those that stand inside others.</summary>
    public readonly List<WireRecord> Records = [];

    public readonly List<(int Line, string Text)> Faults = [];

    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);
}
