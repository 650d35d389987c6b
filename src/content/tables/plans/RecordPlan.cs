namespace kvo.content.tables.plans;

/// <summary>What "tables.txt" says about the records of one place, or of one class.</summary>
public sealed class RecordPlan
{
    public List<FieldPlan> Fields { get; } = [];

    /// <summary>Columns that only people read, or other parts of the builder.</summary>
    public HashSet<string> Unread { get; } = [];

    /// <summary>Then most of the columns belong to the records inside.</summary>
    public bool SharesItsLines => Fields.Any(known => known is LinesPlan { Table: null });
}
