namespace kvo.content.tables.plans;

/// <summary>The content of "tables.txt".</summary>
public sealed class TablePlan
{
    public List<AssetPlan> Assets { get; } = [];

    /// <summary>The settings for all records of a class.</summary>
    public Dictionary<Type, RecordPlan> Classes { get; } = [];
}
