namespace kvo.content.art.assets;

/// <summary>Another table that is read too: its first line where the columns agree.</summary>
sealed record AssetJoin(string Table, IReadOnlyList<(string Column, string Own)> Pairs);
