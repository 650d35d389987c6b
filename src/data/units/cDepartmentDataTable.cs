/*
 * Binds IdTable to the departments and adds no members of its own.
 */
namespace kvo.database;

public sealed class cDepartmentDataTable : IdTable<cDepartmentData>;
