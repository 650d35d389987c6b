namespace kvo.content.tables.plans;

/// <summary>The source of the content of one asset, or of a family of assets.</summary>
/// <param name="Path">The path. If it contains columns in braces, there is an asset for each line.</param>
/// <param name="Table">The table; without one, only the fields below are filled.</param>
/// <param name="GroupBy">Lines with the same value in this column make one record.</param>
public sealed record AssetPlan(string Path, Type Class, string? Table, string? GroupBy, RecordPlan Record,
    ContentPlace Place)
{
    public bool IsFamily => Path.Contains('{');
}
