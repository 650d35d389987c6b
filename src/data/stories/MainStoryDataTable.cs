/*
 * Holds the quest stories, whose rows add play_timing to the fields of StoryData.
 */
namespace kvo.database;

public sealed class MainStoryDataTable : IdTable<MainStoryData>;
