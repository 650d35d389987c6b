/*
 * Checks which screen a link opens, and where it falls back to if its quest or festival is closed,
 * over or unknown. The constructor supplies small quest and event tables, and the two theories
 * pass a category with an option or a target to StateCommandBuilder. Describe turns the resulting
 * command into a short text, so that each case fits on one line.
 */
using kvo.client.tests.player;
using kvo.scene;

namespace kvo.client.tests.flow;

/// <summary>
/// The targets of banners and missions. Story quest 1 is open and 2 isn't. The festival "moon" is running, with quest
/// 11 open and 12 closed, and "sun" is over.
/// </summary>
public sealed class LinkTests : PlayerTest
{
    /// <summary>
    /// An event owns the quests of its chapter: "moon" has chapter 10 and so quests 11 and 12,
    /// "sun" has chapter 20 and so quest 21. Rank 99 is what closes a quest. Init comes after the
    /// base constructor has received the tables.
    /// </summary>
    public LinkTests() : base(
        Table(MasterDataTables.FILE_NAME_QUEST_DATA, new cQuestDataTable
        {
            table =
            [
                Quest(1, eQuestCategory.StoryNormal, 1), Quest(2, eQuestCategory.StoryNormal, 1, needRank: 99),
                Quest(3, eQuestCategory.BossChallenge, 2, needRank: 99),
                Quest(11, eQuestCategory.Event, 10), Quest(12, eQuestCategory.Event, 10, needRank: 99),
                Quest(21, eQuestCategory.Event, 20),
            ],
        }),
        Table(MasterDataTables.FILE_NAME_EVENT_LIST_DATA, new cEventDataTable
        {
            table =
            [
                new() { id = 1, tag = "moon", chapter = 10, open_time = "2024-01-01 05:00:00" },
                new() { id = 2, tag = "sun", chapter = 20, open_time = "2023-01-01 05:00:00",
                    close_time = "2023-02-01 05:00:00" },
            ],
        })) => EventDataBase.Instance.Init();

    /// <summary>
    /// A banner names a festival by its tag. Only the running "moon" gives the Event category;
    /// "sun" and the unknown "stars" fall back to None but keep their tag as the option. "nowhere"
    /// means that no command was built.
    /// </summary>
    [Theory]
    [InlineData(TransitionCategory.PlayerInfo, null, "Home OpenProfile")]
    [InlineData(TransitionCategory.FriendList, null, "Menu Friend")]
    [InlineData(TransitionCategory.UnitEquipment, null, "Unit None")]
    [InlineData(TransitionCategory.QuestEntrance, null, "Quest None 0")]
    [InlineData(TransitionCategory.QuestStory, null, "Quest StoryNormal 0")]
    [InlineData(TransitionCategory.QuestDaily, null, "Quest None 0")]
    [InlineData(TransitionCategory.QuestEvent, "moon", "Quest Event 0 moon")]
    [InlineData(TransitionCategory.QuestEvent, "sun", "Quest None 0 sun")]
    [InlineData(TransitionCategory.QuestEvent, "stars", "Quest None 0 stars")]
    [InlineData(TransitionCategory.Gacha, "g1", "Gacha g1")]
    [InlineData(TransitionCategory.Shop, "tab", "Shop tab")]
    [InlineData(TransitionCategory.Story, null, "Story Unit")]
    [InlineData(TransitionCategory.UnitOrganization, null, "nowhere")]
    [InlineData(TransitionCategory.MissionDaily, null, "nowhere")]
    public void A_banner_leads_to_its_screen_or_to_the_nearest_open_one(TransitionCategory category, string? option,
        string place) =>
        Assert.Equal(place,
            Describe(StateCommandBuilder.BuildStateCommand(category, new StateCommandFactory(), option)));

    /// <summary>
    /// A mission names a quest by its id. Open quest 1 is opened directly, closed quest 2 leads to
    /// its category, and closed quest 12 to its festival. Quest 21 of the finished festival leads
    /// to the plain quest screen, and so does the tag "moon", which is no id here.
    /// </summary>
    [Theory]
    [InlineData(TransitionCategory.QuestStory, "1", "Quest None 1")]
    [InlineData(TransitionCategory.QuestStory, "2", "Quest StoryNormal 0")]
    [InlineData(TransitionCategory.QuestStory, "", "Quest StoryNormal 0")]
    [InlineData(TransitionCategory.QuestBossChallenge, "3", "Quest None 0")]
    [InlineData(TransitionCategory.QuestBossChallenge, "boss", "Quest None 0")]
    [InlineData(TransitionCategory.QuestEvent, "11", "Quest None 11")]
    [InlineData(TransitionCategory.QuestEvent, "12", "Quest Event 0 moon")]
    [InlineData(TransitionCategory.QuestEvent, "21", "Quest None 0")]
    [InlineData(TransitionCategory.QuestEvent, "moon", "Quest None 0")]
    [InlineData(TransitionCategory.Gacha, "g1", "Gacha g1")]
    [InlineData(TransitionCategory.Gacha, null, "Gacha")]
    [InlineData(TransitionCategory.Shop, "tab", "Shop tab")]
    [InlineData(TransitionCategory.PlayerInfo, "7", "Home OpenProfile")]
    public void A_mission_leads_to_its_quest_or_to_the_nearest_open_screen(TransitionCategory category,
        string? target, string place) =>
        Assert.Equal(place,
            Describe(StateCommandBuilder.TargetBuildStateCommand(target, category, new StateCommandFactory())));

    /// <summary>
    /// Joins the state, a detail that depends on the command's type, and the option. An empty
    /// detail leaves two spaces, which are made one, and an empty option leaves one at the end,
    /// which is cut: "Shop", "" and "tab" give "Shop tab".
    /// </summary>
    static string Describe(WindowStateManager.SceneStateCmd? command) =>
        command == null ? "nowhere" : $"{command.State} {command switch
        {
            HomeStateController.StateCmd home => home.HomeAddState,
            OtherStateController.StateCmd menu => menu.Key,
            UnitStateController.StateCmd unit => unit.Key,
            QuestStateController.StateCmd quest => $"{quest.QuestCategory} {quest.Id}",
            GachaStateController.StateCmd gacha => gacha.Id,
            StoryPageStateController.StateCmd story => story.MainState,
            _ => "",
        }} {command.Option}".Replace("  ", " ").TrimEnd();

    static cQuestData Quest(int id, eQuestCategory category, int chapter, int needRank = 0) =>
        new() { id = id, category = (int)category, chapter = chapter, needRank = needRank };
}
