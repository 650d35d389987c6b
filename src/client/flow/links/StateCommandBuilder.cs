/*
 * Leads from a category and a text to a scene command, using an IStateCommandFactory to create it.
 * BuildStateCommand treats the text as an option, while TargetBuildStateCommand first tries to
 * read it as a quest number and falls back to BuildStateCommand. Go does the former and hands the
 * result to the current scene. What is open is asked of QuestDataBase and EventDataBase on each
 * call, so the same banner can lead elsewhere later.
 */
namespace kvo.scene;

/// <summary>
/// Turns the target of a banner or mission into the command that leads there. A quest that isn't open leads to its
/// category, and a category without open quests to the first quest page. Null when the target doesn't exist.
/// </summary>
public static class StateCommandBuilder
{
    const int OpenProfile = 1;

    /// <summary>Leads the player to the target of a banner or button. False if it doesn't exist.</summary>
    public static bool Go(TransitionCategory transitionCategory, string? option)
    {
        // The command is built before the scene is touched, so an unknown category leaves the
        // player where they are.
        if (BuildStateCommand(transitionCategory, new StateCommandFactory(), option) is not { } command) return false;

        SceneChanger.Instance.GetNowScene().ChangeState(command);
        return true;
    }

    public static WindowStateManager.SceneStateCmd? BuildStateCommand(TransitionCategory transitionCategory,
        IStateCommandFactory factory, string? option)
    {
        switch (transitionCategory)
        {
            case TransitionCategory.PlayerInfo:
                return factory.CreateHomeStateCommand(OpenProfile);
            case TransitionCategory.FriendSearch or TransitionCategory.FriendList:
                return factory.CreateFriendStateCommand();
            case TransitionCategory.UnitReinforce or TransitionCategory.UnitEquipment:
                return factory.CreateUnitStateCommand();
            case TransitionCategory.QuestEntrance:
                return factory.CreateQuestStateCommand(eQuestCategory.None);
            case TransitionCategory.QuestEvent:
                // The option is the tag of an event. If that isn't open, the command shows
                // category None but still carries the tag in its Option.
                var command =
                    factory.CreateQuestStateCommand(IsEventOpen(option) ? eQuestCategory.Event : eQuestCategory.None);
                command.Option = option;
                return command;
            // The range follows the numeric order of TransitionCategory. A new member between the
            // two ends lands here unless a case above takes it, and leads to None until
            // ParseQuestCategory knows it.
            case >= TransitionCategory.QuestStory and <= TransitionCategory.QuestSpecial:
                var category = ParseQuestCategory(transitionCategory);
                return factory.CreateQuestStateCommand(QuestDataBase.Instance.GetQuest(category).Any()
                    ? category : eQuestCategory.None);
            case TransitionCategory.Gacha:
                return factory.CreateGachaStateCommand(option);
            case TransitionCategory.Shop:
                var shop = factory.CreateShopStateCommand();
                shop.Option = option;
                return shop;
            case TransitionCategory.Story:
                return factory.CreateStoryStateCommand();
            default:
                return null;
        }
    }

    public static WindowStateManager.SceneStateCmd? TargetBuildStateCommand(string? target,
        TransitionCategory transitionCategory, IStateCommandFactory factory)
    {
        // Without a target only the category counts, so the option is passed on as null.
        if (string.IsNullOrEmpty(target)) return BuildStateCommand(transitionCategory, factory, null);

        // When the text isn't a number, questId is 0, so isQuest has to be checked before questId
        // is used. With "12a" and QuestStory, for example, the story category is opened instead of
        // a quest.
        bool isQuest = int.TryParse(target, out int questId);
        switch (transitionCategory)
        {
            case TransitionCategory.QuestEvent:
                // Only a quest number counts as a target here; a tag as text leads to the quest
                // entrance, just like a number for which BuildEventCommand finds nothing open.
                return (isQuest ? BuildEventCommand(questId, factory) : null)
                    ?? BuildStateCommand(TransitionCategory.QuestEntrance, factory, null);
            case >= TransitionCategory.QuestStory and <= TransitionCategory.QuestSpecial:
                // There are up to three steps: the quest itself if it is unlocked, else its
                // category, and None if GetQuest returns nothing for that category.
                if (!isQuest) return BuildStateCommand(transitionCategory, factory, null);

                return IsQuestOpen(questId) ? factory.CreateQuestStateCommand(questId, redirectToDeck: false)
                    : BuildStateCommand(transitionCategory, factory, null);
            case TransitionCategory.Gacha:
                return factory.CreateGachaStateCommand(target);
            case TransitionCategory.Shop:
                return BuildStateCommand(TransitionCategory.Shop, factory, target);
            default:
                // The remaining categories have no use for a target, so it is dropped; a category
                // that BuildStateCommand doesn't know still gives null.
                return BuildStateCommand(transitionCategory, factory, null);
        }
    }

    public static eQuestCategory ParseQuestCategory(TransitionCategory transitionCategory) => transitionCategory switch
    {
        TransitionCategory.QuestStory => eQuestCategory.StoryNormal,
        TransitionCategory.QuestDaily => eQuestCategory.Daily,
        TransitionCategory.QuestEvent => eQuestCategory.Event,
        TransitionCategory.QuestNormalDungeon => eQuestCategory.NormalDungeon,
        TransitionCategory.QuestPremiumDungeon => eQuestCategory.PremiumDungeon,
        TransitionCategory.QuestBossChallenge => eQuestCategory.BossChallenge,
        TransitionCategory.QuestSpecial => eQuestCategory.SpecialChallenge,
        _ => eQuestCategory.None,
    };

    static bool IsQuestOpen(int questId) =>
        QuestDataBase.Instance.GetAllUnlockedQuests().Any(quest => quest.Id == questId);

    /// <summary>
    /// Both conditions are needed: a released event and at least one unlocked quest in its chapter.
    /// An unknown tag finds no event and counts as closed.
    /// </summary>
    static bool IsEventOpen(string? tag) =>
        EventDataBase.Instance.FindEventData(data => data.tag == tag) is { IsReleased: true } found
            && IsChapterOpen(found.chapter);

    static bool IsChapterOpen(int chapter) =>
        QuestDataBase.Instance.GetAllUnlockedQuests().Any(quest => quest.Chapter == chapter);

    /// <summary>
    /// Tries the quest first, then the page of its event. If quest 7 is locked but quest 6 of the
    /// same chapter is unlocked, the player gets the event's page. Null leaves the fallback to the
    /// caller.
    /// </summary>
    static WindowStateManager.SceneStateCmd? BuildEventCommand(int questId, IStateCommandFactory factory)
    {
        var quest = QuestDataBase.Instance.GetDataFromId(questId);
        // The quest has to be valid before its event is looked up; an event that is missing or not
        // released ends the search even if the quest is unlocked.
        if (!quest.IsValid || EventDataBase.Instance.FindEventData(quest) is not { IsReleased: true } found)
            return null;

        if (IsQuestOpen(questId)) return factory.CreateQuestStateCommand(questId, redirectToDeck: false);
        return IsChapterOpen(quest.Chapter)
            ? BuildStateCommand(TransitionCategory.QuestEvent, factory, found.tag) : null;
    }
}
