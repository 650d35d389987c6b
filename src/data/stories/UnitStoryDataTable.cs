/*
 * Holds the unit stories; reading a row's UnitCardId throws unless story_id is a number.
 */
namespace kvo.database;

public sealed class UnitStoryDataTable : IdTable<UnitStoryData>;
