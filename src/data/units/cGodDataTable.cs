/*
 * Binds IdTable to the gods, which are looked up by row id.
 */
namespace kvo.database;

public sealed class cGodDataTable : IdTable<cGodData>;
