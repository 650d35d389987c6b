namespace kvo.database;

/// <summary>The ids that belong to a layout.</summary>
public sealed class oMapLayoutRefData : oMapRefData;
