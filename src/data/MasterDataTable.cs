namespace kvo.database;

/// <param name="Name">The asset's name in its folder.</param>
/// <param name="Type">The class that it fills.</param>
public sealed record MasterDataTable(string Name, Type Type);
