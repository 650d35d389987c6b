namespace kvo.database;

/// <summary>The kinds of quests. Each has its own place on the screens.</summary>
public enum eQuestCategory
{
    None = 0,
    StoryNormal = 1,
    StoryHard = 2,
    Daily = 3,
    Event = 4,
    BossChallenge = 5,
    NormalDungeon = 6,
    PremiumDungeon = 7,
    SpecialChallenge = 8,
}
