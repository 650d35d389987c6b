using System.Collections;

namespace kvo.client.battle;

/// <summary>Stories that are told above the field. The battle stands still meanwhile and goes on unchanged.</summary>
public sealed partial class GameScene
{
    /// <summary>
    /// Tells the quest's story for this moment, unless the player has switched the quest's stories off.
    /// </summary>
    IEnumerator TellStory((string Book, string Scenario) story, bool isBgmStop)
    {
        if (m_boot.playScenario && story is { Book.Length: > 0, Scenario.Length: > 0 })
            yield return Tell([story.Scenario], isBgmStop);
    }

    /// <summary>Tells the stories that belong to something that has happened on the field.</summary>
    IEnumerator ShowTalk(TalkPresentation talk)
    {
        if (StoryDataBase.Instance.FindStoryGroup(talk.StoryId, eStoryCategory.Other) is { } chain)
            yield return Tell(chain.Stories.Select(static story => story.scenario_name), isBgmStop: false);
        else Log.Error($"No story has the number {talk.StoryId}.");
    }

    /// <summary>
    /// Counters and buttons leave the screen meanwhile, so that the story's own buttons don't lie on them. The buttons
    /// around a chosen unit would stay, so the choice ends.
    /// </summary>
    IEnumerator Tell(IEnumerable<string> scenarios, bool isBgmStop)
    {
        bool isFighting = Battle!.Loop.Phase is eGamePhase.Start or eGamePhase.Main;
        m_hud.CancelSelectPlayer();
        if (isFighting) yield return m_hud.Play(eGamePhase.Victory.GetAnimationName());
        yield return AdvScene.CallAdvScene(scenarios, isCanvas: false, isBgmStop);
        if (isFighting) yield return m_hud.Play(eGamePhase.Start.GetAnimationName());
    }
}
