using kvo.engine.formats;

namespace kvo.content.tables;

/// <summary>A record that the game loads by this path.</summary>
public sealed record GameAsset(string Path, DataAsset Data)
{
    /// <summary>The line that asks for it.</summary>
    public ContentPlace Place { get; init; } = new(Path, 1);
}
