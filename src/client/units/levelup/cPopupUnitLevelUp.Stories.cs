using System.Collections;

namespace kvo.client.units;

/// <summary>Some levels unlock stories of the unit. They are offered at once, one after the other.</summary>
public sealed partial class cPopupUnitLevelUp
{
    static IEnumerator OpenScenario(PlayerData before, PlayerData after)
    {
        int family = GameDataFactory.Instance.GetUnitCard(after.Id, eBattleObjectType.Player)!.familyId;
        var unlocked = StoryDataBase.Instance.GetUnlockedRewardStories(family, after.Id, after.Level).ToList();
        var offered = after.RarityData.GetTalkEventUnlocked(before.Level, after.Level)
            .Select(level => unlocked.Find(opened => opened.unlockLevel == level)).OfType<UnitStoryData>().ToList();
        // The question would cover the new values.
        if (offered.Count > 0) yield return RunningNumbers.Watch();
        foreach (var story in offered)
        {
            yield return Wait.ForEnd(end => StoryDataBase.PlayStory(
                story, [StoryChain.From(story, [story])], _ => end(), _ => end()));
            yield return null;
        }
    }
}
