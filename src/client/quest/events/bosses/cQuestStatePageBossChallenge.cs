namespace kvo.client.quest;

/// <summary>
/// The list of bosses, each with a panel. Battles without end come first, and among them those that close soon.
/// </summary>
public sealed class cQuestStatePageBossChallenge : cQuestStatePageBase
{
    /// <summary>Holds the panels.</summary>
    [Template] SceneObject m_content = null!;
    [Template] cQuestBossChallengeContent m_contentOrigin = null!;
    [Template] cQuestBossChallengeContent m_endlessContentOrigin = null!;

    public override void Setup(int chapterId, int questId, cHeader? header)
    {
        // Each boss has ten levels. The next one would be hard to find behind all those that were won.
        m_quests = SortQuestData(QuestDataBase.Instance.GetListedQuests(eQuestCategory.BossChallenge, chapter: null)
            .OrderBy(static quest => quest.IsClear).ThenBy(static quest => quest.LacksRank));
        m_selectedQuest = m_quests.Find(quest => quest.Id == questId);
        m_contentOrigin.Object.IsActive = m_endlessContentOrigin.Object.IsActive = false;
        foreach (var quest in m_quests)
        {
            var origin = quest.IsEndless ? m_endlessContentOrigin : m_contentOrigin;
            var panel = origin.Object.Copy(m_content).Get<cQuestBossChallengeContent>()!;
            panel.Object.IsActive = true;
            panel.Setup(quest, OnSortie);
            if (quest == m_selectedQuest)
                AddStartOpenFunction(() => m_content.GetAbove<ScrollView>()?.Reveal(panel.Place));
        }
    }

    /// <summary>Leads to the deck. The way back from there leads to the bosses.</summary>
    public override void JumpToDeck(int questId)
    {
        if (Choose(questId) is { } quest) OnSortie(quest);
    }

    public static List<QuestData> SortQuestData(IEnumerable<QuestData> quests) =>
    [
        .. quests.OrderBy(static quest => !quest.IsEndless)
            .ThenBy(static quest => quest.IsEndless ? quest.CloseTime ?? DateTime.MaxValue : default),
    ];

    void OnSortie(QuestData quest) => StartQuest(quest, isPlayStory: false, backAction: null);
}
