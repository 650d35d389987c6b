namespace kvo.client.quest;

/// <summary>The quests that the player can enter now, the newest first.</summary>
public sealed partial class QuestDataBase
{
    public IEnumerable<cQuestData> GetAllUnlockedQuests() => m_questDatabase.table
        .Where(quest => quest.IsUnlocked(GetRecord(quest.id)) && quest.IsWithinTerm)
        .OrderByDescending(static quest => quest.id);

    public IEnumerable<cQuestData> GetQuest(eQuestCategory category) => GetAllUnlockedQuests().Where(quest => quest.category == (int)category);
}
