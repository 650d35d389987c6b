using kvo.content.tables;

namespace kvo.content.art.assets;

/// <summary>A path that the game looks up, with what is drawn for it.</summary>
readonly record struct AssetName(string Path, string Drawing, string? Title, int Line);
