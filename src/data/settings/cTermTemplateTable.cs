/*
 * Finds a period by its id; the null for an unknown id is accepted by cQuestData.IsOpenInWeek.
 */
namespace kvo.database;

public sealed class cTermTemplateTable : DataAsset
{
    public cTermTemplate[] templates = [];

    public cTermTemplate? Get(string id) => templates.FirstOrDefault(template => template.id == id);
}
