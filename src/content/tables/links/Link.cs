namespace kvo.content.tables.links;

/// <summary>A line of "links.txt" that follows words from one table to another.</summary>
/// <param name="To">Where they lead; without it only <paramref name="AlsoRight"/> are right.</param>
/// <param name="AlsoRight">The words that need lead nowhere, such as 0.</param>
public sealed record Link(int Line, LinkEnd From, LinkEnd? To, IReadOnlyList<string> AlsoRight, LinkCondition? When);

/// <summary>The lines that a link is about.</summary>
public sealed record LinkCondition(string Column, string Word, bool IsNot);

/// <summary>A line that says which column tells the lines of a table apart.</summary>
public sealed record KeyRule(int Line, string Table, string Column);

/// <summary>A line that holds numbers against the names that stand beside them.</summary>
public sealed record NameRule(int Line, string Table, string Number, string Name, IReadOnlyList<Type> Enumerations,
    bool NeedsAll);
