using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>A path that the game uses, with its drawing.</summary>
readonly record struct AssetName(string Path, string Drawing, string? Title, int Line, SheetRow? Row)
{
    /// <summary>
    /// Reports a missing drawing at the line of the table that asks for it, because usually the word in that line is
    /// wrong.
    /// </summary>
    public void ReportMissing(string fault, AssetFile file, ContentErrors errors)
    {
        if (Row == null) errors.Add(file.Name, Line, $"{fault} for {Path}");
        else errors.Add(Row.Sheet.File, Row.Line, $"{fault}; {file.Name}:{Line} asks for it");
    }
}
