namespace kvo.content.tables;

/// <summary>All faults of the tables together, because nobody likes to mend ten of them in ten runs.</summary>
public sealed class TableException(
    IReadOnlyList<TableError> errors) : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<TableError> Errors => errors;
}
