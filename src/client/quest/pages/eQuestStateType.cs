namespace kvo.client.quest;

/// <summary>The kinds of quest pages. Their templates have the same names.</summary>
public enum eQuestStateType
{
    None = 0,
    Entrance = 1,
    Story = 2,
    Daily = 3,
    Event = 4,
    BossChallenge = 8,
    Dungeon = 9,
    SpecialChallenge = 10,
    SubStory = 11,
}

public static class cQuestStateTypeExpand
{
    public static string GetPrefabPath(this eQuestStateType type) => $"UI/Quest/Quest_{type}.prefab";

    /// <summary>
    /// The level of a page. A new page closes all pages of its own level and above: side stories stay open below a
    /// festival, but one category replaces another.
    /// </summary>
    public static int GetHierarchy(this eQuestStateType type) => type switch
    {
        eQuestStateType.Entrance => 10,
        eQuestStateType.SubStory => 11,
        _ when type != eQuestStateType.None && Enum.IsDefined(type) => 15,
        _ => 0,
    };
}

public static class cQuestCategoryExpand
{
    public static eQuestStateType GetStateType(this eQuestCategory category) => category switch
    {
        eQuestCategory.StoryNormal or eQuestCategory.StoryHard => eQuestStateType.Story,
        eQuestCategory.Daily => eQuestStateType.Daily,
        eQuestCategory.Event => eQuestStateType.Event,
        eQuestCategory.BossChallenge => eQuestStateType.BossChallenge,
        eQuestCategory.NormalDungeon or eQuestCategory.PremiumDungeon => eQuestStateType.Dungeon,
        eQuestCategory.SpecialChallenge => eQuestStateType.SpecialChallenge,
        _ => eQuestStateType.Entrance,
    };

    public static bool IsDungeon(this eQuestCategory category) =>
        category is eQuestCategory.NormalDungeon or eQuestCategory.PremiumDungeon;
}
