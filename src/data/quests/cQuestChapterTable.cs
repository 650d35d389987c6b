/*
 * Holds the quest chapters; the row type is cQuestChapterBaseData, and the behaviour comes from
 * IdTable.
 */
namespace kvo.database;

public sealed class cQuestChapterTable : IdTable<cQuestChapterBaseData>;
