/*
 * Binds IdTable to the header titles and adds no members of its own.
 */
namespace kvo.database;

public sealed class cHeaderMessageDataTable : IdTable<cHeaderMessageData>;
