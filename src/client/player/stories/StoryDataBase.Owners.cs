namespace kvo.client.player;

/// <summary>Finds the stories of quests, units and other characters.</summary>
public sealed partial class StoryDataBase
{
    // Quests

    /// <summary>
    /// The stories of a chapter's quests: of all that the player can enter now, or only of those already won.
    /// </summary>
    public IEnumerable<MainStoryData> GetMainQuestChapterStory(eQuestCategory category, int questChapter,
        bool isClearOnly) =>
        QuestDataBase.Instance.GetQuestFromChapter(category, questChapter)
            .Where(quest => !isClearOnly || quest.IsClear)
            .SelectMany(quest => m_mainStoryDataTable.table.Where(story => OwnerOf(story) == quest.Id));

    /// <summary>The chains of stories, by quest.</summary>
    public OrderedDictionary<int, List<StoryChain>> GetMainQuestChapterStoryFamily(eQuestCategory category,
        int questChapter) =>
        FamiliesOf(GetMainQuestChapterStory(category, questChapter, isClearOnly: true));

    // Units

    public IEnumerable<UnitStoryData> GetUnitStory() =>
        m_unitStoryDataTable.table.OrderBy(static story => story.view_priority);

    /// <summary>
    /// The stories of all cards that a unit can have, from its first class on. Empty for a card that doesn't exist.
    /// </summary>
    public IEnumerable<UnitStoryData> GetUnitCardStory(int unitCardId)
    {
        if (GameDataFactory.Instance.GetUnitCard(unitCardId, eBattleObjectType.Player) is not { familyId: var family })
            return [];

        return GameDataFactory.Instance.GetAfterClassIds(family).Append(family)
            .SelectMany(card => GetUnitStory().Where(story => story.UnitCardId == card));
    }

    /// <summary>The chains of stories, by card.</summary>
    public OrderedDictionary<int, List<StoryChain>> GetUnitStoryFamily(int unitCardId) =>
        FamiliesOf(GetUnitCardStory(unitCardId));

    /// <param name="baseCardId">The unit's first card.</param>
    public IEnumerable<UnitStoryData> GetUnLockedStoryes(int baseCardId, int currentCardId, int currentLevel) =>
        GetUnitCardStory(currentCardId).Where(story => story.IsUnlockStory(baseCardId, currentCardId, currentLevel));

    public IEnumerable<UnitStoryData> GetUnlockedRewardStories(int baseCardId, int currentCardId, int currentLevel) =>
        GetUnLockedStoryes(baseCardId, currentCardId, currentLevel).Where(static story => story.CanAcceptance());

    /// <summary>Whether the reward of any unit's story can be received.</summary>
    public bool AnyCanAcceptanceUnitStory() => UserData.Instance.GetAllPossUnitInvIds()
        .Select(GameDataFactory.Instance.CreatePossUnitFromInvId).OfType<PlayerData>()
        .Any(unit =>
        {
            var card = GameDataFactory.Instance.GetUnitCard(unit.Id, eBattleObjectType.Player)!;
            return GetUnlockedRewardStories(card.familyId, unit.Id, unit.Level).Any();
        });

    // Others

    public IEnumerable<OtherStoryData> GetOtherStory() =>
        m_otherStoryDataTable.table.OrderBy(static story => story.view_priority);
    public OtherStoryData? GetOtherStory(int id) => m_otherStoryDataTable.GetData(id);
    public IEnumerable<OtherStoryData> GetNpcStory(int npcId) => GetOtherStory().Where(story => story.StoryId == npcId);

    /// <summary>The chains of a character's stories that begin with an unlocked one.</summary>
    public List<StoryChain> GetNpcStoryFamily(int npcId) =>
        StoryChain.AllOf([.. GetNpcStory(npcId)]).FindAll(static chain => IsUnlocked(chain.Head));

    public IEnumerable<OtherStoryData> GetUnlockedRewardOtherStories(int targetId) =>
        GetNpcStory(targetId).Where(static story => IsUnlocked(story) && story.CanAcceptance());

    public bool AnyCanAcceptanceNpcStory() => UserData.Instance.StoryState.GetUnlockedStories(eStoryCategory.Other)
        .Any(record => GetOtherStory(record.Id)?.CanAcceptance() == true);

    static bool IsUnlocked(StoryData story) =>
        UserData.Instance.StoryState.IsUnlocked((eStoryCategory)story.story_category, story.id);

    static int OwnerOf(StoryData story) => cDataUtl.ToInt(story.story_id);

    static OrderedDictionary<int, List<StoryChain>> FamiliesOf(IEnumerable<StoryData> stories)
    {
        var families = new OrderedDictionary<int, List<StoryChain>>();
        foreach (var group in stories.GroupBy(OwnerOf)) families[group.Key] = StoryChain.AllOf([.. group]);
        return families;
    }
}
