namespace kvo.content.tables.plans;

/// <summary>How one field of a record is filled when its column isn't simply called like it.</summary>
public abstract record FieldPlan(string Field, int Line);

/// <summary>
/// Fills a field from a column of another name, or from a number that the table writes as a member of an enumeration.
/// </summary>
public sealed record ColumnPlan(string Field, int Line, string Column, Type? Enumeration) : FieldPlan(Field, Line);

/// <summary>Fills a field with the same in all records.</summary>
public sealed record ConstantPlan(string Field, int Line, string Text) : FieldPlan(Field, Line);

/// <summary>
/// Fills a field from lines of a table: a list gets a record for each, a single record takes them all together.
/// </summary>
/// <param name="Table">The table; without one it is the lines that the record itself is made of.</param>
/// <param name="GroupBy">Lines that agree in this column make one record of a list.</param>
public sealed record LinesPlan(string Field, int Line, string? Table, IReadOnlyList<LineCondition> Conditions,
    string? GroupBy, RecordPlan Record) : FieldPlan(Field, Line);

/// <summary>Tells which lines belong to a record.</summary>
/// <param name="Column">A column of the other table.</param>
/// <param name="Text">What has to stand there …</param>
/// <param name="Own">… or the record's own column that it has to agree with.</param>
public sealed record LineCondition(string Column, string? Text, string? Own);
