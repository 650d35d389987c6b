/*
 * Binds the additional login bonus rows to DataTable, without a lookup of its own.
 */
namespace kvo.database;

public sealed class cAdditionalLoginBonusDataTable : DataTable<cAdditionalLoginBonusData>;
