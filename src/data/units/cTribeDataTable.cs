/*
 * Binds IdTable to the races, whose rows also name the shared ability.
 */
namespace kvo.database;

public sealed class cTribeDataTable : IdTable<cTribeData>;
