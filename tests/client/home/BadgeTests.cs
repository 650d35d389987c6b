/*
 * Checks two marks on the home screen: the badge for rewards of the beginner panels and the mark
 * for unread news. Both tests build their data from short arguments, mission pairs or a list of
 * ids, and ask the client's code for a yes or no.
 */
namespace kvo.client.tests.home;

public sealed class BadgeTests : ClientTest
{
    const int FirstPanel = 15, FirstDone = 16, SecondPanel = 17, SecondDone = 18, LastPanel = 19;

    /// <param name="missions">The missions of the panels for new players, each with its status: 0 in progress, 1
    /// achieved, 2 received.</param>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true, FirstPanel, 1, FirstDone, 0)]
    [InlineData(true, false, SecondPanel, 1, FirstDone, 0)]
    [InlineData(false, true, SecondPanel, 1, FirstDone, 0)]
    [InlineData(true, false, SecondPanel, 1, FirstPanel, 2, FirstDone, 1)]
    [InlineData(true, true, SecondPanel, 1, FirstDone, 2, SecondDone, 0)]
    [InlineData(true, false, LastPanel, 1, FirstDone, 2, SecondDone, 0)]
    [InlineData(true, true, LastPanel, 1, FirstDone, 2, SecondDone, 2)]
    public void The_badge_counts_only_rewards_of_the_present_panel_except_in_the_tutorial(bool isTutorialOver,
        bool expected, params int[] missions)
    {
        // Each pair is a panel and a status, so FirstPanel, 1, FirstDone, 0 makes mission 1
        // achieved and mission 2 in progress.
        var states = missions.Chunk(2).Select(static (mission, id) =>
            new MissionItemState(new cMissionData
            {
                id = id + 1, category = (int)eMissionType.BeginnerPanel,
                category_collective = mission[0],
            })
            {
                Status = mission[1],
            });

        // A reward in SecondPanel counts only once FirstDone is received (2); achieved (1) isn't
        // enough. LastPanel waits for SecondDone in the same way. During the tutorial the
        // SecondPanel reward counts at once.
        Assert.Equal(expected, BeginnerPanel.HasReward(new MissionState(states, []), isTutorialOver));
    }

    /// <summary>
    /// Ids are compared whole: 45 is new although 4 and 5 were seen.
    /// </summary>
    [Theory]
    [InlineData("5 4 6", true)]
    [InlineData("5 4", false)]
    [InlineData("4", false)]
    [InlineData("45", true)]
    [InlineData("", false)]
    public void News_are_marked_as_new_until_the_player_opens_the_list(string ids, bool expected)
    {
        cSaveUtl.Setup();
        NewsViewLog.SetLogNews(News("5 4"));

        Assert.Equal(expected, NewsViewLog.IsAnyNotViewNews(News(ids)));
    }

    static IEnumerable<INewsData> News(string ids) =>
        ids.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static id => new NewsData(id, default, default, "", "", 0, 0));
}
