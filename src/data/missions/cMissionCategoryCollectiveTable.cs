/*
 * Binds the pages of event missions to IdTable, which supplies all behaviour.
 */
namespace kvo.database;

public sealed class cMissionCategoryCollectiveTable : IdTable<cMissionCategoryCollectiveData>;
