/*
 * Binds the news to IdTable and adds no filter by tag.
 */
namespace kvo.database;

public sealed class cNewsDataTable : IdTable<cNewsData>;
