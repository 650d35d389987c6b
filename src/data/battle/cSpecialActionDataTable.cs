/*
 * Holds the single special actions, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cSpecialActionDataTable : IdTable<cSpecialActionData>;
