namespace kvo.content.tables.plans;

/// <summary>The whole of "tables.txt".</summary>
public sealed class TablePlan
{
    public List<AssetPlan> Assets { get; } = [];

    /// <summary>The plans that hold wherever a class is filled.</summary>
    public Dictionary<Type, RecordPlan> Classes { get; } = [];
}
