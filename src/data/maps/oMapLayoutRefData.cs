namespace kvo.database;

/// <summary>The same for a layout.</summary>
public sealed class oMapLayoutRefData : oMapRefData;
