/*
 * Builds on DataTable rather than IdTable, although its rows derive from DataRow.
 */
namespace kvo.database;

public sealed class cUnitGuideDataTable : DataTable<cUnitGuideData>;
