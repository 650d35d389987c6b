namespace kvo.content.tables;

/// <summary>All errors of the tables together, so that they can be corrected in one go.</summary>
public sealed class TableException(
    IReadOnlyList<TableError> errors) : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<TableError> Errors => errors;
}
