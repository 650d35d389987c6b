/*
 * Checks when missions become done, can be received, and start anew, through requests to a game
 * with its own clock and player. Progress comes either from real requests or from Arrange, which
 * reaches the rules directly, and is read back with StatusOf and Ask. A status of 0 is still to
 * do, 1 is done but not yet received, and 2 is received. The order of clock changes matters,
 * because a request made after one can begin a new day or a new festival.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class MissionRuleTests : IDisposable
{
    const int Daily = 2, Weekly = 3, Panel = 5;

    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Every_category_has_missions_from_the_beginning()
    {
        // Categories 1 to 6 exist, and 7 is the first number beyond them.
        for (int category = 1; category <= 6; category++) Assert.NotEmpty(Ask(category).record_list!);
        Assert.Equal("invalid", m_game.Refusal(new KvoGetMissionRecordListInCategoryRequest(7)));
    }

    [Fact]
    public void A_daily_mission_is_rewarded_once_and_open_again_the_next_day()
    {
        const int LogIn = 2001;
        // The test has done nothing yet: the player's presence on this day is enough for the login
        // mission.
        Assert.Equal(1, StatusOf(Daily, LogIn));

        int gold = m_game.Count("wallet.point.gold");
        // LogIn is named twice and 2003 isn't done. The duplicate is neither paid again nor listed
        // as rejected, so gold rises by 1000 and only 2003 gets a reason.
        var received =
            m_game.Ask<ReceiveMissionRewardResponse200Data>(new KvoReceiveMissionRewardRequest([LogIn, 2003, LogIn]));
        Assert.Equal([LogIn], received.received_list!.Select(mission => mission.id));
        Assert.Equal([(2003, "INVALID_MISSION_STATUS")],
            received.rejected_reasons!.Select(refused => (refused.id, refused.reason!)));
        Assert.Equal((gold + 1000, 2), (m_game.Count("wallet.point.gold"), StatusOf(Daily, LogIn)));
        // A later request for a received mission gets an empty list and no refusal.
        Assert.Empty(m_game.Ask<ReceiveMissionRewardResponse200Data>(
            new KvoReceiveMissionRewardRequest([LogIn])).received_list!);

        // Days change at 05:00:00. The daily mission starts again and is done at once by the new
        // login, while the weekly counter goes on from 1 to 2.
        m_game.Clock.Set("2026-04-09 05:00:00");
        Assert.Equal(1, StatusOf(Daily, LogIn));
        Assert.Equal(2, Ask(Weekly).counter_list!.Single(counter => counter.name == "3.login").val);
    }

    [Theory, InlineData("05:00:02", true), InlineData("05:00:10", false)]
    public void A_daily_mission_is_rewarded_also_when_the_day_ends_while_the_request_is_on_its_way(string arrival,
        bool isInTime)
    {
        const int Train = 2004;
        // One second before the day changes, so the training counts for the day that is about to
        // end.
        m_game.Clock.Set("2026-04-09 04:59:59");
        m_game.Arrange(static call => call.Missions.Count("reinforce"));
        m_game.Clock.Set($"2026-04-09 {arrival}");
        // Two seconds after the change the reward of the previous day can still be received, but
        // ten seconds after it the list is empty.
        Assert.Equal(isInTime, m_game.Ask<ReceiveMissionRewardResponse200Data>(
            new KvoReceiveMissionRewardRequest([Train])).received_list!.Length == 1);
        Assert.Equal(0, StatusOf(Daily, Train)); // today's is still to do
    }

    [Fact]
    public void Missions_done_while_the_clock_was_ahead_are_open_again_today()
    {
        const int LogIn = 2001;
        m_game.Clock.Set("2027-01-05 12:00:00");
        m_game.Do(new KvoReceiveMissionRewardRequest([LogIn]));
        Assert.Equal(2, StatusOf(Daily, LogIn));

        // The clock goes back by months. The reward received in 2027 must not block today's, and
        // the weekly counter shows 1 instead of 2, so the future login isn't added.
        m_game.Clock.Set("2026-04-08 12:00:00");
        Assert.Equal(1, StatusOf(Daily, LogIn));
        Assert.Equal(1, Ask(Weekly).counter_list!.Single(counter => counter.name == "3.login").val);
    }

    [Fact]
    public void The_missions_of_a_festival_return_with_it()
    {
        const int Event = 4, FirstQuest = 4010, FiveWins = 4012;
        m_game.Clock.Set("2026-05-06 12:00:00");
        Assert.Equal((0, 0), (StatusOf(Event, FirstQuest), StatusOf(Event, FiveWins)));
        Win(5);
        Assert.Equal((1, 1), (StatusOf(Event, FirstQuest), StatusOf(Event, FiveWins)));
        // FirstQuest is received and FiveWins is left at 1, so that something remains for
        // Forgotten to find after the end.
        m_game.Do(new KvoReceiveMissionRewardRequest([FirstQuest]));
        Assert.Equal((2, 1), (StatusOf(Event, FirstQuest), StatusOf(Event, FiveWins)));
        Assert.Equal(0, Forgotten());
        m_game.Clock.Set("2026-05-17 12:00:00");
        Assert.Equal(100, Forgotten());
        // Another day later the sum is still 100, so the forgotten reward isn't posted a second
        // time.
        m_game.Clock.Set("2026-05-18 12:00:00");
        Assert.Equal(100, Forgotten());
        Win(1); // of a battle that took longer than the festival

        m_game.Clock.Set("2026-06-06 12:00:00");
        Assert.Equal((0, 0), (StatusOf(Event, FirstQuest), StatusOf(Event, FiveWins)));
        // One win gives a counter of 1. Neither the five wins of May nor the late one are carried
        // over, or FiveWins would be done already.
        Win(1);
        Assert.Equal((1, 0), (StatusOf(Event, FirstQuest), StatusOf(Event, FiveWins)));
        Assert.Equal(1, Ask(Event).counter_list!.Single(counter => counter.name == "4.kites_clear").val);

        // What waits for the player because it wasn't taken before the festival ended.
        int Forgotten()
        {
            Ask(Event); // the day begins with a request
            return m_game.Player.Presents.Where(static present => present.Rid == "wallet.event.kite_pt")
                .Sum(static present => present.Count);
        }

        // Wins through the rules directly, without requests to start and end a battle, which also
        // makes a win after the festival possible.
        void Win(int times) => m_game.Arrange(call =>
        {
            for (int i = 0; i < times; i++) call.Quests.Win(call.Data.Quests.GetData(40601)!, 3, []);
        });
    }

    [Fact]
    public void The_mission_for_a_full_team_counts_the_units_that_are_in_it()
    {
        const int FullTeam = 5304;
        Assert.Equal(5, Size()); // those who have joined in the skipped tutorial
        m_game.Arrange(static call =>
        {
            // Cards 8 to 17 provide further units, so that the deck can be filled completely.
            for (int card = 8; card < 18; card++) call.Delivery.Give($"unit.{card}", 1);
        });
        Fill(7);
        // The player owns more than seven units by now, but the counter shows 7: it follows the
        // deck and not the possessions.
        Assert.Equal((7, 0), (Size(), StatusOf(Panel, FullTeam)));
        Fill(WireLimits.UnitsInDeck);
        Assert.Equal((WireLimits.UnitsInDeck, 1), (Size(), StatusOf(Panel, FullTeam)));

        int Size() => Ask(Panel).counter_list!.Single(static counter => counter.name == "5.deck_size").val;

        // Each slot is written as place and instance id, with places from 0, so Fill(7) sends
        // places 0 to 6.
        void Fill(int units) => m_game.Do(new KvoUpdateCompositionRequest(new Composition("unit_deck", 1, "",
            [.. m_game.Player.Units.Take(units).Select(static (unit, place) => $"{place}:{unit.instance_id}")])));
    }

    [Fact]
    public void The_last_mission_of_a_panel_needs_all_the_others()
    {
        const int Last = 5361; // after gear, a skill, an ability, a follow and a quest
        // Four of the five conditions are met here and the mission stays at 0. Only the quest won
        // below completes it.
        foreach (string counter in (string[])["equip", "skill_up", "attach", "follow"])
            m_game.Arrange(call => call.Missions.Count(counter));
        Assert.Equal(0, StatusOf(Panel, Last));
        m_game.Arrange(call => call.Quests.Win(call.Data.Quests.GetData(10206)!, 1, []));
        Assert.Equal(1, StatusOf(Panel, Last));
    }

    [Theory, InlineData(0, 0), InlineData(2, 1)]
    public void A_battle_without_end_pays_and_counts_as_a_won_boss_only_if_one_was_calmed(int bosses, int status)
    {
        const int BeatBoss = 5381, FirstBoss = 50100, Endless = 50400;
        // Rates the first boss without a battle. This alone doesn't complete BeatBoss, as the case
        // with 0 bosses shows.
        m_game.Arrange(call => call.Quests.RecordOf(call.Data.Quests.GetData(FirstBoss)!).record_rating = 1);
        var run = m_game.Ask<StartQuestResponse200Data>(
            new KvoStartQuestRequest(Endless, new(new("unit_deck", 1), null, [])));
        // The number of bosses travels in the score field, and the stars are 0. With 0 bosses even
        // a COMPLETE battle gives neither trophy nor mission progress.
        m_game.Do(new KvoEndQuestRequest(run.txid!, "COMPLETE", new(0, bosses, [])));
        Assert.Equal((status, status == 1),
            (StatusOf(Panel, BeatBoss), m_game.Count("wallet.event.trophy_001") > 0));
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Sends a request on each call. Single makes the test fail if the mission is missing from the
    /// category or listed twice.
    /// </summary>
    int StatusOf(int category, int mission) => Ask(category).record_list!.Single(record => record.id == mission).status;

    GetMissionRecordListInCategoryResponse200Data Ask(int category) =>
        m_game.Ask<GetMissionRecordListInCategoryResponse200Data>(
            new KvoGetMissionRecordListInCategoryRequest(category));
}
