/*
 * Holds the blasts that strike a place, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cSpecialAttackDataTable : IdTable<cSpecialAttackData>;
