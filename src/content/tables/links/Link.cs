namespace kvo.content.tables.links;

/// <summary>A line of "links.txt" that connects words with the lines of another table.</summary>
/// <param name="To">The column with these words; null if only <paramref name="AlsoRight"/> are allowed.</param>
/// <param name="AlsoRight">Words that are allowed without a line, such as 0.</param>
public sealed record Link(
    ContentPlace Place, LinkEnd From, LinkEnd? To, IReadOnlyList<string> AlsoRight, LinkCondition? When);

/// <summary>The lines for which a link is checked.</summary>
public sealed record LinkCondition(string Column, string Word, bool IsNot);

/// <summary>A line with the column whose values have to be different in all lines of a table.</summary>
public sealed record KeyRule(ContentPlace Place, string Table, string Column);

/// <summary>A line that compares numbers with the names beside them.</summary>
public sealed record NameRule(ContentPlace Place, string Table, string Number, string Name,
    IReadOnlyList<Type> Enumerations, bool NeedsAll);
