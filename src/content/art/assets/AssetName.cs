using kvo.content.tables;
using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>A path that the game looks up, with what is drawn for it.</summary>
readonly record struct AssetName(string Path, string Drawing, string? Title, int Line, SheetRow? Row)
{
    /// <summary>
    /// Says that there is no such drawing, at the line of the table that asks for it: mostly its word is wrong.
    /// </summary>
    public void ReportMissing(string fault, AssetFile file, TableErrors errors)
    {
        if (Row == null) errors.Add(file.Name, Line, $"{fault} for {Path}");
        else errors.Add(Row.Sheet.File, Row.Line, $"{fault}; {file.Name}:{Line} asks for it");
    }
}
