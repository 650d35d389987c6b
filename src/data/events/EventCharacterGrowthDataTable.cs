/*
 * Holds the star rewards of units, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class EventCharacterGrowthDataTable : IdTable<EventCharacterGrowthData>;
