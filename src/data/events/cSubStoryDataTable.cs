namespace kvo.database;

public sealed class cSubStoryDataTable : IdTable<cSubStoryData>;
