namespace kvo.content.art.assets;

/// <summary>A line of an asset file: paths that the game looks up, and the drawings behind them.</summary>
/// <param name="Tables">One picture for each of their lines; empty for a single picture.</param>
/// <param name="Names">One picture for each of these names instead.</param>
/// <param name="Title">The column with the text on the picture; null for none.</param>
sealed record AssetLine(ContentPlace Place, string Path, string Drawing, string? Title,
    IReadOnlyList<string> Tables, IReadOnlyList<string> Names, AssetJoin? Join);
