/*
 * Holds stories of other characters; reading a row's StoryId throws unless story_id is a number.
 */
namespace kvo.database;

public sealed class OtherStoryDataTable : IdTable<OtherStoryData>;
