/*
 * Binds the category names to DataTable, without a lookup of its own.
 */
namespace kvo.database;

public sealed class cMissionCategoryTable : DataTable<cMissionCategory>;
