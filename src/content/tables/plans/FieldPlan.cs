namespace kvo.content.tables.plans;

/// <summary>How a field of a record is filled if its column doesn't have the same name.</summary>
public abstract record FieldPlan(string Field, ContentPlace Place);

/// <summary>
/// Fills a field from a column with another name, or a number from the name of an enumeration's member.
/// </summary>
public sealed record ColumnPlan(string Field, ContentPlace Place, string Column, Type? Enumeration)
    : FieldPlan(Field, Place);

/// <summary>Fills a field with the same value in all records.</summary>
public sealed record ConstantPlan(string Field, ContentPlace Place, string Text) : FieldPlan(Field, Place);

/// <summary>
/// Fills a field from the lines of a table: a list gets a record for each line, a single record uses all of them.
/// </summary>
/// <param name="Table">The table; null for the lines of the record itself.</param>
/// <param name="GroupBy">Lines with the same value in this column make one record of a list.</param>
public sealed record LinesPlan(string Field, ContentPlace Place, string? Table, IReadOnlyList<LineCondition> Conditions,
    string? GroupBy, RecordPlan Record) : FieldPlan(Field, Place);

/// <summary>Selects the lines that belong to a record.</summary>
/// <param name="Column">A column of the other table.</param>
/// <param name="Text">The value that this column must have …</param>
/// <param name="Own">… or the record's own column whose value it must have.</param>
public sealed record LineCondition(string Column, string? Text, string? Own);
