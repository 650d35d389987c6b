/*
 * Turns a planned asset into the records that are loaded. Make collects what MakeAll returns,
 * which finds the sheet, groups its rows and lets RecordFiller fill them. A family becomes one
 * asset for each group; otherwise there is a single asset, and if it has a table, its list gets
 * one record for each group.
 */
using System.Text.RegularExpressions;
using kvo.content.tables.cells;
using kvo.content.tables.plans;
using kvo.content.tables.sheets;
using kvo.engine.formats;

namespace kvo.content.tables;

/// <summary>Makes the assets that "tables.txt" names.</summary>
public sealed partial class AssetMaker(TablePlan plan, SheetBook book, ContentErrors errors)
{
    readonly RecordFiller m_filler = new(plan, book, errors);

    public IReadOnlyList<GameAsset> Make(AssetPlan asset)
    {
        var made = new List<GameAsset>();
        // The Select of a family runs only while AddRange reads it, so that has to happen inside
        // errors.Try, or a FormatException would get past it.
        errors.Try(asset.Place, () => made.AddRange(MakeAll(asset)));
        return made;
    }

    IEnumerable<GameAsset> MakeAll(AssetPlan asset)
    {
        Sheet? sheet = null;
        if (asset.Table != null && !book.TryFind(asset.Table, out sheet))
            throw new FormatException($"there is no table \"{asset.Table}\"");

        var groups = SheetRow.Group(sheet?.Rows ?? [], asset.GroupBy);
        return asset.IsFamily
            ? groups.Select(lines =>
                new GameAsset(PathOf(asset, lines[0]), (DataAsset)m_filler.Fill(asset.Class, asset.Record, lines))
                {
                    Place = lines[0].Place,
                })
            : [new GameAsset(asset.Path,
                sheet == null ? (DataAsset)m_filler.Fill(asset.Class, asset.Record, []) : MakeTable(asset, groups))
            {
                Place = asset.Place,
            }];
    }

    /// <summary>Creates a table. Its records are put into the asset's only list.</summary>
    DataAsset MakeTable(AssetPlan asset, IReadOnlyList<IReadOnlyList<SheetRow>> groups)
    {
        var table = (DataAsset)Activator.CreateInstance(asset.Class)!;
        // Single throws unless exactly one field of the class is an array or a List, so such a
        // class can't get a second one.
        var list = FieldMap.Of(asset.Class).Fields.Single(field => CellReader.ElementOf(field.FieldType) != null);
        var element = CellReader.ElementOf(list.FieldType)!;
        list.SetValue(table, CellReader.ListOf(
            list.FieldType, [.. groups.Select(lines => m_filler.Fill(element, asset.Record, lines))]));
        return table;
    }

    /// <summary>
    /// A column's name in braces becomes that column's cell in the given line: "cards/{id}" with
    /// the id 7 gives "cards/7".
    /// </summary>
    static string PathOf(AssetPlan asset, SheetRow line) =>
        Braces().Replace(asset.Path, column => line[column.Groups[1].Value]);

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Braces();
}
