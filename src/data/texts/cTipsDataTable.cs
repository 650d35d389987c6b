/*
 * Binds IdTable to the loading texts; how a tip is picked is left to the caller.
 */
namespace kvo.database;

public sealed class cTipsDataTable : IdTable<cTipsData>;
