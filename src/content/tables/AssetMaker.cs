using System.Text.RegularExpressions;
using kvo.content.tables.cells;
using kvo.content.tables.plans;
using kvo.content.tables.sheets;
using kvo.engine.formats;

namespace kvo.content.tables;

/// <summary>Makes the assets that "tables.txt" names.</summary>
public sealed partial class AssetMaker(string planFile, TablePlan plan, SheetBook book, ContentErrors errors)
{
    readonly RecordFiller m_filler = new(planFile, plan, book, errors);

    public IEnumerable<GameAsset> Make(AssetPlan asset)
    {
        Sheet? sheet = null;
        if (asset.Table != null && !book.TryFind(asset.Table, out sheet))
        {
            errors.Add(planFile, asset.Line, $"there is no table \"{asset.Table}\"");
            return [];
        }

        var groups = SheetRow.Group(sheet?.Rows ?? [], asset.GroupBy);
        return asset.IsFamily
            ? groups.Select(lines =>
                new GameAsset(PathOf(asset, lines[0]), (DataAsset)m_filler.Fill(asset.Class, asset.Record, lines)))
            : [new GameAsset(asset.Path,
                sheet == null ? (DataAsset)m_filler.Fill(asset.Class, asset.Record, []) : MakeTable(asset, groups))];
    }

    /// <summary>Creates a table. Its records are put into the asset's only list.</summary>
    DataAsset MakeTable(AssetPlan asset, IReadOnlyList<IReadOnlyList<SheetRow>> groups)
    {
        var table = (DataAsset)Activator.CreateInstance(asset.Class)!;
        var list = FieldMap.Of(asset.Class).Fields.Single(field => CellReader.ElementOf(field.FieldType) != null);
        var element = CellReader.ElementOf(list.FieldType)!;
        list.SetValue(table, CellReader.ListOf(
            list.FieldType, [.. groups.Select(lines => m_filler.Fill(element, asset.Record, lines))]));
        return table;
    }

    static string PathOf(AssetPlan asset, SheetRow line) =>
        Braces().Replace(asset.Path, column => line[column.Groups[1].Value]);

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Braces();
}
