using System.Collections;

namespace kvo.client.battle;

/// <summary>Stories above the field. The battle stands still meanwhile, and goes on as it was.</summary>
public sealed partial class GameScene
{
    /// <summary>Tells what the quest has to tell at this point, if it tells its stories at all.</summary>
    IEnumerator TellStory((string Book, string Scenario) story, bool isBgmStop)
    {
        if (m_boot.playScenario && story is { Book.Length: > 0, Scenario.Length: > 0 })
            yield return AdvScene.CallAdvScene([story.Scenario], isCanvas: false, isBgmStop);
    }

    /// <summary>Tells a chain of stories because something has happened on the field.</summary>
    static IEnumerator ShowTalk(TalkPresentation talk)
    {
        if (StoryDataBase.Instance.FindStoryGroup(talk.StoryId, eStoryCategory.Other) is { } chain)
            yield return AdvScene.CallAdvScene(chain.Stories.Select(static story => story.scenario_name),
                isCanvas: false, isBgmStop: false);
        else Log.Error($"No story has the number {talk.StoryId}.");
    }
}
