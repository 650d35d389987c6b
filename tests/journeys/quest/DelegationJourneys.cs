/*
 * Plays delegations, in which the player's units win quests without a shown battle, and compares
 * tickets, wins and messages before and after. Most journeys go through Open or through GoHome and
 * OpenFirst, which prepare a player who has won the first quest once and has tickets, and then
 * open that quest's window. Limits and ranks have to be changed before the window opens.
 * LeaveResults also serves the journeys through events.
 */
using kvo.client.battle;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.shop;
using kvo.client.ui;
using kvo.database;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.quest;

public sealed class DelegationJourneys
{
    /// <summary>
    /// First is the quest whose window OpenFirst opens, Second the one that gets a rank condition,
    /// and Mission the one that three delegated runs must achieve.
    /// </summary>
    const int First = 10101, Second = 10102, Mission = 1037;

    [Fact]
    public void A_quest_can_be_delegated_three_times_at_once()
    {
        using var game = new PlayedGame();
        Open(game);
        long tickets = Tickets;
        var before = QuestDataBase.Instance.GetDataFromId(First);
        // The number of runs starts at one, so two taps on Plus make three.
        game.TapThrough("Panel/Delegate", "Plus", "Plus");
        game.Show("delegation");
        game.Driver.Tap("おまかせする");
        // The tickets fall before the results appear. That gap is what the loop checks frame by
        // frame, so waiting for the results here would leave it nothing to look at.
        game.Driver.WaitUntil(() => Tickets < tickets, "the units have played");
        // Nothing below the results can be touched before they appear.
        for (; SceneObject.FindAnywhere<WindowPageResultSummary>() == null; game.Driver.Frames(1))
            Assert.False(game.Driver.CanTouch("Panel/Delegate"));
        // ClearCount of the earlier object is read only now, so the comparison needs GetDataFromId
        // to return a new object after the wins. With one win from GoHome, the count goes from 1
        // to 4.
        Assert.Equal((before.ClearCount + 3, tickets - 3),
            (QuestDataBase.Instance.GetDataFromId(First).ClearCount, Tickets));

        // The mission must already be achieved while the results are still open, before any other
        // page could refresh it.
        Assert.True(UserData.Instance.MissionState.GetMissionState(Mission)!.IsAchieved);

        LeaveResults(game);
        game.TapThrough("Panel/Close");
        game.Driver.WaitUntil(() => SceneObject.FindAnywhere<cQuestMapDetail>() == null, "the quest's window has gone");
    }

    [Fact]
    public void A_delegation_says_at_once_what_prevents_it()
    {
        using var game = new PlayedGame();
        Open(game);
        long tickets = Tickets;
        // Takes all the stamina there is, so the delegation has to stop and offer a potion.
        game.Arrange(static call => call.Stamina.TryTake(call.Stamina.Amount));
        // No second tap on おまかせする follows the potion: the interrupted delegation goes on by itself
        // after OK.
        game.TapThrough("Panel/Delegate", "おまかせする", "回復する", "使う", "回復する", "OK");
        game.Driver.WaitFor<WindowPageResultSummary>();
        Assert.Equal(tickets - 1, Tickets);

        game.WaitForResults();
        game.Arrange(static call => call.Stamina.TryTake(call.Stamina.Amount));
        // From the results, the lack of stamina is noticed before the number of runs is chosen. So
        // here おまかせする comes after the potion, not before it.
        game.TapThrough("もう一度おまかせ", "回復する", "使う", "回復する", "OK", "おまかせする");
        Assert.Equal(tickets - 2, Tickets);

        game.WaitForResults();
        // With a day skipped, the repeat must not start. The player is told of the new day and is
        // led to the login bonus instead.
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("もう一度おまかせ");
        game.Driver.WaitFor("新しい一日");
        game.TapThrough("OK");
        game.Driver.WaitFor<WindowLoginBonusPage>();
    }

    [Fact]
    public void Units_play_a_quest_only_as_often_as_it_can_be_won()
    {
        using var game = new PlayedGame();
        // GoHome has already won this quest once, so a limit of three leaves two runs.
        Open(game, mostWins: 3);
        // Three taps on Plus would ask for four runs if nothing stopped them at the two that are
        // left.
        game.TapThrough("Panel/Delegate", "Plus", "Plus", "Plus", "おまかせする");
        game.Driver.WaitFor<WindowPageResultSummary>();
        Assert.Equal(3, QuestDataBase.Instance.GetDataFromId(First).ClearCount);

        LeaveResults(game);
        const string reason = "もう挑戦できません";
        foreach (string button in (string[])["Panel/Delegate", "Panel/Sortie"])
        {
            game.Driver.Tap(button);
            game.Driver.WaitFor(reason);
            game.Show("delegation-over");
            // Both buttons give the same reason. If the first message were still on the screen,
            // the wait for the second would succeed without a new one.
            game.Driver.WaitUntil(() => game.Driver.Find(reason) == null, "the reason has disappeared");
        }

        // The way back after the last battle leads to the quests beside it.
        game.TapThrough("Panel/Close", "ホーム");
        SceneChanger.Instance.GetNowScene().ChangeState(
            new QuestStateController.StateCmd(First, redirectToDeck: false));
        game.Driver.WaitFor<cQuestStatePageMain>();
    }

    [Fact]
    public void The_window_of_a_quest_also_counts_runs_that_were_repeated_from_the_results()
    {
        using var game = new PlayedGame();
        Open(game, mostWins: 4);
        game.TapThrough("Panel/Delegate", "おまかせする");
        game.WaitForResults();
        game.TapThrough("もう一度おまかせ", "おまかせする");
        LeaveResults(game);
        // Of the four wins allowed, GoHome used one, the first delegation one and the repeat one,
        // which leaves one.
        Assert.NotNull(game.Driver.Find("あと1回"));
    }

    [Fact]
    public void After_a_delegation_the_list_shows_which_quests_the_new_rank_has_unlocked()
    {
        using var game = new PlayedGame();
        GoHome(game);
        int rank = UserData.Instance.Level + 1;
        // Leaves the player one point short of the next rank, so that the delegated win is what
        // reaches it. If the rank begins at 100 points and the player has 30, this gains 69.
        game.Arrange(call => call.Rank.Gain(
            call.Data.PlayerExperience.Table[(uint)rank] - 1 - call.Player.Experience.Value.exp));
        // Has to happen before the list is opened, because the condition is expected there at
        // once.
        QuestDataBase.Instance.GetDataFromId(Second).Row.needRank = rank;
        OpenFirst(game);
        string condition = $"プレイヤーLv {rank}が必要です";
        Assert.NotNull(game.Driver.Find(condition));
        game.TapThrough("Panel/Delegate", "おまかせする");
        LeaveResults(game);
        Assert.Null(game.Driver.Find(condition));
    }

    [Fact]
    public void The_windows_of_a_delegation_have_room_for_the_most_that_a_player_can_have()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        game.TapThrough("クエスト", "日替わり", "お茶会の見回り", "Panel/Delegate");
        game.Show("delegation-item");
        game.TapThrough("おまかせする");
        game.WaitForResults();
        // The first tap on the repeat leads to a message that needs an OK, and the second goes on
        // to the choice of runs.
        game.TapThrough("もう一度おまかせ", "OK", "もう一度おまかせ");
        game.Show("delegation-item-again");
    }

    [Fact]
    public void The_number_of_runs_goes_on_rising_while_its_button_is_held()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        game.TapThrough("クエスト", "日替わり", "お茶会の見回り", "Panel/Delegate");
        game.Driver.Hold("WindowBase/Plus", seconds: 2f);
        // Two seconds must bring at least six runs, which shows that holding counts as more than
        // one tap. The wide range leaves room for the exact pace.
        Assert.InRange(game.Driver.WaitFor("WindowBase/Slider").Get<Slider>()!.Value, 6f, 99f);
        game.TapThrough("WindowBase/Minus", "おまかせする");
        game.WaitForResults();
        game.TapThrough("もう一度おまかせ", "OK", "もう一度おまかせ");
        // Nine seconds are long enough to reach the upper end. One step down from there must show
        // 99, so the number has to stop at 100.
        game.Driver.Hold("WindowBase/Plus", seconds: 9f);
        game.Driver.Tap("WindowBase/Minus");
        game.Driver.WaitFor("99");
    }

    [Fact]
    public void A_team_without_units_wins_nothing()
    {
        using var game = new PlayedGame();
        GoHome(game);
        long tickets = Tickets;
        // Opening the tab of the second team also chooses it for the quest, and it has no units.
        game.TapThrough("編成", "チーム2");
        OpenFirst(game);
        game.TapThrough("Panel/Delegate", "おまかせする");
        game.Driver.WaitFor("チームが空です");
        game.Show("delegation-empty");
        game.TapThrough("OK", "Panel/Close");
        // The refusal must come before a ticket is taken.
        Assert.Equal(tickets, Tickets);
    }

    [Fact]
    public void Units_stay_when_the_player_calls_them_back_before_they_have_left()
    {
        using var game = new PlayedGame();
        Open(game);
        long tickets = Tickets;
        game.TapThrough("Panel/Delegate");
        game.Driver.Tap("おまかせする");
        // A few frames let the departure begin but not finish, so やめる can still be tapped.
        game.Driver.Frames(8);
        game.Driver.Tap("やめる");
        // Gives a delegation that was not really stopped the time to take its ticket.
        game.Driver.Wait(2f);
        Assert.Equal(tickets, Tickets);
    }

    /// <summary>Waits until the results are complete, and continues.</summary>
    internal static void LeaveResults(PlayedGame game)
    {
        game.WaitForResults();
        game.TapThrough("次へ");
    }

    /// <summary>
    /// Read anew at each use, so a journey has to store the number before it acts.
    /// </summary>
    static long Tickets => QuestData.DelegationTickets;

    static void Open(PlayedGame game, int? mostWins = null)
    {
        GoHome(game);
        // The limit is set in two places, the row that the client shows and the data that the
        // game's calls use. With just one of them changed, the window and the result could
        // disagree. It comes after the wins of GoHome and before the window opens.
        if (mostWins is { } most)
        {
            Limit(QuestDataBase.Instance.GetDataFromId(First).Row, most);
            game.Arrange(call => Limit(call.Data.Quests.GetData(First)!, most));
        }
        OpenFirst(game);
    }

    static void GoHome(PlayedGame game)
    {
        game.GoHome();
        // These wins open the first chapter and leave First with one win, which the counts in the
        // journeys include.
        game.Win(10005, 10006, First);
        // Five tickets cover the three runs that a journey here uses at most.
        game.Give("wallet.ticket.quest_skip", 5);
    }

    static void OpenFirst(PlayedGame game) =>
        game.TapThrough("クエスト", "メイン", "第1章　物干し台の船", "灯とシーツを守れ");

    /// <summary>
    /// The limit counts wins, as the timing says, and both fields are needed for it.
    /// </summary>
    static void Limit(cQuestData quest, int wins) =>
        (quest.questlimit_timing, quest.questlimit_max_times) = ("game_clear", wins);
}
