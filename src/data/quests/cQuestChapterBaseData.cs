/*
 * Describes a quest chapter by category, title, background and sort priority; its id comes from
 * DataRow.
 */
namespace kvo.database;

public sealed class cQuestChapterBaseData : DataRow
{
    public int quest_category; // eQuestCategory
    public string title = "";
    public string bg_resources = "";
    public int sort_priority;
}
