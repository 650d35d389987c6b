using System.Collections;

namespace kvo.client.units;

/// <summary>Some levels unlock stories of the unit. They are offered at once, one after the other.</summary>
public sealed partial class cPopupUnitLevelUp
{
    static IEnumerator OpenScenario(PlayerData before, PlayerData after)
    {
        int family = GameDataFactory.Instance.GetUnitCard(after.Id, eBattleObjectType.Player)!.familyId;
        var unlocked = StoryDataBase.Instance.GetUnlockedRewardStories(family, after.Id, after.Level).ToList();
        foreach (int level in after.RarityData.GetTalkEventUnlocked(before.Level, after.Level))
        {
            if (unlocked.Find(opened => opened.unlockLevel == level) is not { } story) continue;

            yield return Wait.ForEnd(end => StoryDataBase.PlayStory(
                story, [StoryChain.From(story, [story])], _ => end(), _ => end()));
            yield return null;
        }
    }
}
