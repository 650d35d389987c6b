namespace kvo.content.tables.plans;

/// <summary>The settings of "tables.txt" for the records of one place, or of one class.</summary>
public sealed class RecordPlan
{
    public List<FieldPlan> Fields { get; } = [];

    /// <summary>The columns that only people or other parts of the builder read.</summary>
    public HashSet<string> Unread { get; } = [];

    /// <summary>
    /// Whether the record shares its lines with the records inside it, to which most of the columns belong.
    /// </summary>
    public bool SharesItsLines => Fields.Any(known => known is LinesPlan { Table: null });
}
