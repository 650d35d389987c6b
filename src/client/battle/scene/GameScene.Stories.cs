using System.Collections;

namespace kvo.client.battle;

/// <summary>Stories that are told above the field. The battle stands still meanwhile and goes on unchanged.</summary>
public sealed partial class GameScene
{
    /// <summary>Tells the quest's story for this moment, unless the player has switched the quest's stories
    /// off.</summary>
    IEnumerator TellStory((string Book, string Scenario) story, bool isBgmStop)
    {
        if (m_boot.playScenario && story is { Book.Length: > 0, Scenario.Length: > 0 })
            yield return AdvScene.CallAdvScene([story.Scenario], isCanvas: false, isBgmStop);
    }

    /// <summary>Tells the stories that belong to something that has happened on the field.</summary>
    static IEnumerator ShowTalk(TalkPresentation talk)
    {
        if (StoryDataBase.Instance.FindStoryGroup(talk.StoryId, eStoryCategory.Other) is { } chain)
            yield return AdvScene.CallAdvScene(chain.Stories.Select(static story => story.scenario_name),
                isCanvas: false, isBgmStop: false);
        else Log.Error($"No story has the number {talk.StoryId}.");
    }
}
