/*
 * Holds the target orders, one row for each complete list of tie-breaking values.
 */
namespace kvo.database;

public sealed class cSortConfigTable : IdTable<cSortConfigData>;
