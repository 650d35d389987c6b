using kvo.client.events;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.ui;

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
        driver.WaitUntil(static () => !Of(eMissionType.Daily).Any(static mission => mission.IsAchieved), "nothing is left");
        driver.Wait(1f);
        Assert.False(driver.WaitFor("ReceiveAll").Get<Button>()!.Interactable);

        driver.Tap("行ってみる");
        driver.WaitFor<QuestStateController>();
    }

    static long Gold => cWalletManager.Instance.GetValue("point", "gold");

    static bool IsReceived(int mission) => UserData.Instance.MissionState.GetMissionState(mission)!.IsReceived;

    static IEnumerable<MissionItemState> Of(eMissionType type) =>
        UserData.Instance.MissionState.MissionStates.Where(state => state.MissionData!.category == (int)type);
}
