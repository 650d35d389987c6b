/*
 * Holds the missions as cMissionData rows and inherits its behaviour from IdTable.
 */
namespace kvo.database;

public sealed class cMissionDataTable : IdTable<cMissionData>;
