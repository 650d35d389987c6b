/*
 * Holds the enemies that others call, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cEnemySummonDataTable : IdTable<cEnemySummonData>;
