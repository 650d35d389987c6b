/*
 * Holds cMissionDefine rows, which don't derive from DataRow, in a DataTable.
 */
namespace kvo.database;

public sealed class cMissionDefineTable : DataTable<cMissionDefine>;
