using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>A path that the game uses, with its drawing.</summary>
/// <param name="Line">The line of the asset file.</param>
/// <param name="Row">The line of the table from which the names come; null for a single asset.</param>
readonly record struct AssetName(string Path, string Drawing, string? Title, ContentPlace Line, SheetRow? Row)
{
    /// <summary>The line that asks for the asset. Usually a wrong word stands in the table.</summary>
    public ContentPlace Place => Row?.Place ?? Line;

    public FormatException Fault(string fault) =>
        new(Row == null ? $"{fault} for {Path}" : $"{fault}; {Line} asks for it");
}
