/*
 * Holds the shop offers as cShopData rows, with the behaviour of IdTable.
 */
namespace kvo.database;

public sealed class cShopDataTable : IdTable<cShopData>;
