/*
 * Gives rows of cStoryData a table type of their own; lookup comes entirely from IdTable.
 */
namespace kvo.database;

public sealed class cStoryDataTable : IdTable<cStoryData>;
