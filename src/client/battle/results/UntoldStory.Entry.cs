namespace kvo.client.battle;

/// <summary>
/// The story that follows a victory. It is told when the player leaves the results. If the game ends before, the
/// player hears it at the next start, because the quest doesn't tell it again. Victories without a story are remembered
/// too, because the next start also selects the quest that a victory has opened.
/// </summary>
public static class UntoldStory
{
    /// <summary>For the code of each player on this machine, the quest whose results weren't left yet.</summary>
    static Dictionary<string, int> Quests =>
        cSaveUtl.Load<Dictionary<string, int>>(cSaveUtl.SaveKind.UntoldStories) ?? [];

    static string Player => UserData.Instance.MetaData!.Code;

    /// <summary>
    /// Tells what the player hasn't heard before the game ended, and then goes on. The quest that the victory has
    /// opened is selected, as on the way from the results.
    /// </summary>
    public static void TellRemembered(Action goOn)
    {
        var quest = Quests.TryGetValue(Player, out int id) ? QuestDataBase.Instance.GetDataFromId(id) : null;
        // The server may never have heard of the victory.
        if (quest is not { IsClear: true })
        {
            goOn();
            return;
        }
        int opened = QuestDataBase.Instance.FindOpenedBy(quest);
        if (quest.ClearCount == 1 && opened != 0) cSaveUtl.Save(opened, cSaveUtl.SaveKind.SelectQuest);
        Tell(quest, goOn);
    }

    internal static void Remember(QuestData quest) => Save(quests => quests[Player] = quest.Id);

    /// <summary>Tells the story, if the quest has one, and then goes on.</summary>
    internal static void Tell(QuestData quest, Action goOn)
    {
        if (StoriesOf(quest) is { Count: > 0 } stories)
            StandAdvScene.CallGameAdv(stories, End, isBgmRestart: false);
        else End();

        void End()
        {
            Save(static quests => quests.Remove(Player));
            goOn();
        }
    }

    static List<string> StoriesOf(QuestData quest) => StoryDataBase.Instance.GetScenarios(quest.BtlAfterStory);

    static void Save(Action<Dictionary<string, int>> change)
    {
        var quests = Quests;
        change(quests);
        cSaveUtl.Save(quests, cSaveUtl.SaveKind.UntoldStories);
    }
}
