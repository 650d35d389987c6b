namespace kvo.content.art.assets;

/// <summary>Another table that is read as well: its first line in which the columns have equal values.</summary>
sealed record AssetJoin(string Table, IReadOnlyList<(string Column, string Own)> Pairs);
