using kvo.client.events;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.ui;
using kvo.journeys.quest;

namespace kvo.journeys.events;

public sealed class MissionJourneys
{
    const int Login = 2001;

    [Fact]
    public void Rewards_come_one_by_one_and_all_at_once_and_a_way_leads_to_what_is_to_be_done()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("Footer/Mission");
        driver.WaitFor<HomeWindowPageMission>();
        driver.Wait(1f);
        game.Show("missions");

        long gold = Gold;
        driver.Tap(Driver.PlaceOf(driver.WaitFor("ログインする").Parent!.Find("Receive")!));
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Wait(1f);
        game.Show("missions-reward");
        driver.Tap("OK");
        driver.WaitUntil(() => IsReceived(Login), "the day's login is paid");
        Assert.Equal(gold + 1000, Gold);
        driver.Wait(1f);

        driver.Tap("一括で受け取る");
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Tap("OK");
        driver.WaitUntil(
            static () => !Of(eMissionType.Daily).Any(static mission => mission.IsAchieved), "nothing is left");
        driver.Wait(1f);
        Assert.False(driver.WaitFor("ReceiveAll").Get<Button>()!.Interactable);

        driver.Tap("行ってみる");
        driver.WaitFor<QuestStateController>();
    }

    [Fact]
    public void All_at_once_are_twenty_and_none_that_tells_a_story()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10106, 10206, 10305, 10306, 20110, 60000, 60001, 60002, 70000, 70001);
        game.Arrange(static call =>
        {
            foreach (var name in new[] { "quest_clear", "star", "kill", "unit_level", "class_change" })
                call.Missions.Reach(name, 10000);
        });
        int waiting = Of(eMissionType.Normal).Count(static mission => mission.IsAchieved);
        Assert.True(waiting > 25, $"{waiting}");
        game.TapThrough("Footer/Mission", "Tabs/Normal", "一括で受け取る");
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Wait(1f);
        game.Show("missions-many");
        game.Driver.Tap("RewardItemsViewPopup/WindowBase/Ok");
        game.Driver.Wait(2f);
        Assert.Equal(waiting - 20, Of(eMissionType.Normal).Count(static mission => mission.IsAchieved));
        Assert.DoesNotContain(Of(eMissionType.Normal),
            static mission => mission.IsReceived && mission.MissionData!.IsPlayRewardStory);
    }

    [Fact]
    public void Every_way_leads_somewhere_and_that_of_a_festival_into_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var ways = MissionDataBase.Instance.GetArray().Where(static mission => mission.Transition != 0).ToList();
        Assert.All(ways, static mission => Assert.True(MissionWay.CommandTo(mission) != null, mission.Text));

        Go("まつりのクエストに5回勝つ");
        game.Driver.WaitFor("常夏の空島まつり");
        Go("朝げいこに3回勝つ");
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        Go("チームに10体そろえる");
        game.Driver.WaitFor<DeckStateController>();
        game.Driver.Wait(1f);
        Go("星3つのクエストを、1回おまかせする");
        game.Driver.Tap("灯とシーツを守れ");
        Assert.True(game.Driver.WaitFor("Panel/Delegate").Get<Button>()!.Interactable);

        void Go(string text) => MissionWay.Go(ways.Single(mission => mission.Text == text));
    }

    [Fact]
    public void An_event_shows_its_own_missions_and_takes_the_player_back()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("クエスト");
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("Events/Banner").Last()));
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        game.TapThrough("ミッション");
        game.Driver.WaitFor("朝げいこに3回勝つ");
        game.Show("missions-event");
        game.TapThrough("BackButton");
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
    }

    static long Gold => cWalletManager.Instance.GetValue("point", "gold");

    static bool IsReceived(int mission) => UserData.Instance.MissionState.GetMissionState(mission)!.IsReceived;

    static IEnumerable<MissionItemState> Of(eMissionType type) =>
        UserData.Instance.MissionState.MissionStates.Where(state => state.MissionData!.category == (int)type);
}
