namespace kvo.content.tables.plans;

/// <summary>What "tables.txt" says about the records of one place, or of one class.</summary>
public sealed class RecordPlan
{
    public List<FieldPlan> Fields { get; } = [];

    /// <summary>The columns that only people read, or other parts of the builder.</summary>
    public HashSet<string> Unread { get; } = [];

    /// <summary>
    /// Whether the record shares its lines with those inside, to which most of the columns belong then.
    /// </summary>
    public bool SharesItsLines => Fields.Any(known => known is LinesPlan { Table: null });
}
