namespace kvo.content.tables.plans;

/// <summary>Where the content of one asset, or of a family of assets, comes from.</summary>
/// <param name="Path">The path; with columns in braces there is an asset for each line.</param>
/// <param name="Table">The table; without one only the fields below are filled, if any.</param>
/// <param name="GroupBy">Lines that agree in this column make one record.</param>
public sealed record AssetPlan(string Path, Type Class, string? Table, string? GroupBy, RecordPlan Record, int Line)
{
    public bool IsFamily => Path.Contains('{');
}
