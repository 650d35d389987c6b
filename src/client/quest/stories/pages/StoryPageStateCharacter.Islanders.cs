/*
 * Fills the page's character list with islanders and shows the stories of the chosen one.
 * ShowIslanders hands over the icons and their actions, then selects the first islander through
 * the same SelectNpcIcon that a tap uses.
 */
namespace kvo.client.quest;

/// <summary>Lists the islanders whom the player has met. Each appears with the first story that can be read.</summary>
public sealed partial class StoryPageStateCharacter
{
    /// <summary>
    /// One unlocked story is enough to list the whole group. The card id comes from the group's
    /// first story, even if a later one is the unlocked one.
    /// </summary>
    static IEnumerable<cIconKeysDataNpc> GetNpcIconData() =>
        from story in StoryDataBase.Instance.GetOtherStory()
        group story by story.StoryId into stories
        where stories.Any(static story =>
            UserData.Instance.StoryState.IsUnlocked((eStoryCategory)story.story_category, story.id))
        select new cIconKeysDataNpc(eIconType.Npc, stories.Key, stories.First().unit_card_id);

    void ShowIslanders()
    {
        ShowCharacters(new HomeSummonIconController.AddInfo
        {
            IconData = GetNpcIconData(),
            IconTypes = [eIconType.Npc],
            SortFilter = false,
            IconSelectAction = icon => SelectNpcIcon((cIconKeysDataNpc)icon),
            IconLongSelectAction = static _ => { },
            DrawIconFunction = static cell =>
                (cell.GetIcon() as NpcIcon)?.ShowFooterStatus([eNpcIconFaceType.StoryRewardCounter]),
        });
        // Comes after ShowCharacters; with no islander found, nobody is chosen.
        if (FindFirst<cIconKeysDataNpc>(static islander => islander.NpcId) is { } first) SelectNpcIcon(first);
        else ChooseNobody();
    }

    void SelectNpcIcon(cIconKeysDataNpc islander)
    {
        m_storyScrollView.CreateStoryContentAction = null;
        Choose(islander, islander.NpcId, islander.ResourcesId,
            StoryDataBase.Instance.GetNpcStoryFamily(islander.NpcId));
    }
}
