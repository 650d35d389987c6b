namespace kvo.database;

public sealed class cEventDataTable : IdTable<cEventData>;
