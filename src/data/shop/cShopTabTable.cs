/*
 * Holds the shop tabs; each row's window_type tells which window shows it.
 */
namespace kvo.database;

public sealed class cShopTabTable : IdTable<cShopTab>;
