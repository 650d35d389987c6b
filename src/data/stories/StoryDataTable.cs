/*
 * Holds rows of StoryData itself; the kinds derived from it have tables of their own.
 */
namespace kvo.database;

public sealed class StoryDataTable : IdTable<StoryData>;
