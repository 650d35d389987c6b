/*
 * Follows missions from their list to their rewards, to the screens they lead to, and over the
 * change of the day. The journeys act on the client's screens and use Arrange or the host's clock
 * to change what the server knows. Of and IsReceived then read the client's copy of the mission
 * states, which shows whether a reply has arrived. Texts of missions serve as keys to find their
 * rows and their ways, so they must match the game's data.
 */
using kvo.client;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.store;

namespace kvo.journeys.events;

public sealed class MissionJourneys
{
    const int Login = 2001;
    const string Follow = "だれかをフォローして、郵便局に寄る";

    [Fact]
    public void Rewards_of_missions_can_be_received_one_by_one_or_all_at_once()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("Footer/Mission");
        driver.WaitFor<HomeWindowPageMission>();
        driver.Wait(1f);
        game.Show("missions");

        long gold = PlayerValues.Gold;
        // Several rows have a Receive button, so this one is reached through the row that holds
        // the mission's text, and tapped by its place.
        driver.Tap(Driver.PlaceOf(driver.WaitFor("ログインする").Parent!.Find("Receive")!));
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Wait(1f);
        game.Show("missions-reward");
        driver.Tap("OK");
        // The reward is counted only after the client knows the mission as received. The gold is
        // compared with the amount read before the tap.
        driver.WaitUntil(() => IsReceived(Login), "the day's login is paid");
        Assert.Equal(gold + 1000, PlayerValues.Gold);
        driver.Wait(1f);

        // The button for all of them counts, not those of the rows.
        driver.Press(Key.Enter);
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Tap("OK");
        // Waits for the state and not for the window, as the button below can only be judged when
        // no daily mission is left to receive.
        driver.WaitUntil(
            static () => !Of(eMissionType.Daily).Any(static mission => mission.IsAchieved), "nothing is left");
        driver.Wait(1f);
        Assert.False(driver.WaitFor("ReceiveAll").Get<Button>()!.Interactable);
        // The button is tapped although it isn't interactable: it must still answer with the
        // message that nothing is ready.
        driver.Tap("ReceiveAll");
        driver.WaitFor(cMessageExpand.GetText(eMessage.REWARD_NONE_READY));
        game.Show("missions-none-ready");

        driver.Tap("行ってみる");
        driver.WaitFor<QuestStateController>();
    }

    [Fact]
    public void A_mission_that_has_changed_on_the_server_is_shown_as_it_is_there()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("Footer/Mission");
        game.Driver.WaitFor<HomeWindowPageMission>();
        game.Driver.Wait(1f);
        game.Arrange(static call =>
        {
            // The mission is received on the server only. Its table then forgets the change, so
            // the client still offers the reward and learns the truth when it asks for it.
            call.Player.Missions.Change(Login).status = (int)MissionStatus.Received;
            ((IRecordTable)call.Player.Missions).ForgetChanges(isSent: true);
        });
        game.Driver.Tap(Driver.PlaceOf(game.Driver.WaitFor("ログインする").Parent!.Find("Receive")!));
        game.Driver.WaitFor(cMessageExpand.GetText(eMessage.REWARD_NONE_READY));
        // Besides showing the message, the client must have taken over the server's state.
        Assert.True(IsReceived(Login));
    }

    [Fact]
    public void A_mission_that_leads_to_other_players_is_achieved_when_the_player_comes_back()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("Footer/Mission", "Tabs/Normal");
        // The mission isn't listed yet, so there is no row to tap and its way is taken directly
        // below.
        Assert.Null(game.Driver.Find(Follow));
        MissionWay.Go(MissionDataBase.Instance.GetArray().First(static mission => mission.Text == Follow));
        game.Driver.WaitForTouch("Row/Follow");
        game.TapThrough("Row/Follow", "Bottom/Yes", "BackButton");
        // Back in the list, the row is there and already has its Receive button, without the page
        // being opened anew.
        Assert.NotNull(game.Driver.WaitFor(Follow).Parent!.Find("Receive"));
    }

    [Fact]
    public void At_most_twenty_rewards_without_a_story_are_received_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // These wins and the counters below achieve far more missions than one request may pay.
        game.Win(10106, 10206, 10305, 10306, 20110, 60000, 60001, 60002, 70000, 70001);
        game.Arrange(static call =>
        {
            foreach (var name in new[] { "quest_clear", "star", "kill", "unit_level", "class_change" })
                call.Missions.Reach(name, 10000);
        });
        int waiting = Of(eMissionType.Normal).Count(static mission => mission.IsAchieved);
        // A margin above twenty makes sure that the limit is what stops the payment, and not a
        // lack of missions. The number is printed when this fails.
        Assert.True(waiting > 25, $"{waiting}");
        game.TapThrough("Footer/Mission", "Tabs/Normal", "一括で受け取る");
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Wait(1f);
        game.Show("missions-many");
        game.Driver.Tap("RewardItemsViewPopup/WindowBase/Ok");
        game.Driver.Wait(2f);
        // Exactly twenty have gone: of 30 that were waiting, 10 would be left.
        Assert.Equal(waiting - 20, Of(eMissionType.Normal).Count(static mission => mission.IsAchieved));
        // Missions whose reward plays a story must be left out of the payment for all, so none of
        // them may be received now.
        Assert.DoesNotContain(Of(eMissionType.Normal),
            static mission => mission.IsReceived && mission.MissionData!.IsPlayRewardStory);
    }

    [Fact]
    public void Every_mission_leads_to_its_screen()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // Missions with a Transition of 0 lead nowhere and are left out.
        var ways = MissionDataBase.Instance.GetArray().Where(static mission => mission.Transition != 0).ToList();
        // Checks that a command exists for all of them, while only the four ways below are really
        // walked. A failure names the mission's text.
        Assert.All(ways, static mission => Assert.True(MissionWay.CommandTo(mission) != null, mission.Text));

        Go("夏まつりのクエストに5回勝つ");
        game.Driver.WaitFor("常夏の空島まつり");
        Go("朝げいこに3回勝つ");
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        Go("チームに10体そろえる");
        game.Driver.WaitFor<DeckStateController>();
        game.Driver.Wait(1f);
        Go("星3つのクエストを、1回おまかせする");
        game.Driver.Tap("灯とシーツを守れ");
        Assert.True(game.Driver.WaitFor("Panel/Delegate").Get<Button>()!.Interactable);

        // Single also fails when a text is missing or occurs twice, so a changed mission text
        // shows up here.
        void Go(string text) => MissionWay.Go(ways.Single(mission => mission.Text == text));
    }

    [Fact]
    public void The_missions_of_yesterday_lead_to_the_new_day()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The day changes while the client still shows the old one, and the next tap has to bring
        // the message.
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("Footer/Mission");
        // The message is answered with Escape the first time and with OK the second time, as both
        // must begin the day.
        BeginDay(() => game.Driver.Press(Key.Escape));

        game.CloseFirstPages();
        game.Driver.Tap("Footer/Mission");
        // Kept as text, because it is enough to see that the label changes when the clock moves
        // on.
        string left = TimeLeft();
        game.Game.Host.Skip(TimeSpan.FromHours(1));
        game.Driver.WaitUntil(() => TimeLeft() != left, "an hour less is left");
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        // The open page notices the end of the day by itself, but the message comes only with the
        // next tap.
        game.Driver.WaitUntil(() => game.Driver.Find("Left/Time") == null, "no time is left of yesterday");
        game.Driver.Tap("ウィークリー");
        BeginDay(() => game.Driver.Tap("OK"));

        string TimeLeft() => game.Driver.WaitFor("Left/Time").Get<TextLabel>()!.Text;

        // Waits until the message has settled, answers it in the caller's way, and returns when
        // the client has no day change due.
        void BeginDay(Action answer)
        {
            game.Driver.WaitFor(cMessageExpand.GetText(eMessage.GAME_DATE_CHANGED));
            game.Driver.Wait(0.5f);
            answer();
            game.Driver.WaitUntil(static () => !ClientTime.IsDayChangeDue, "the new day has begun");
        }
    }

    [Fact]
    public void The_missions_of_an_event_lead_back_to_the_event()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("クエスト");
        // The banners share one name, so the last one is tapped by its place. It must lead to the
        // event whose mission is looked for below.
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("Events/Banner").Last()));
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        game.TapThrough("ミッション");
        game.Driver.WaitFor("朝げいこに3回勝つ");
        game.Show("missions-event");
        game.TapThrough("BackButton");
        // Back must return to the event's page from which the missions were opened, not to the
        // home.
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
    }

    /// <summary>
    /// The mission must be among the client's states, or the journey fails here.
    /// </summary>
    static bool IsReceived(int mission) => UserData.Instance.MissionState.GetMissionState(mission)!.IsReceived;

    /// <summary>
    /// The list is filtered while it is read, so a call inside a wait sees the states as they are
    /// at that moment.
    /// </summary>
    static IEnumerable<MissionItemState> Of(eMissionType type) =>
        UserData.Instance.MissionState.MissionStates.Where(state => state.MissionData!.category == (int)type);
}
