/*
 * Plays whole battles through PlayedGame and its Driver, and checks the pages that follow a
 * victory, a defeat, an endless battle, a training, a replay or a delegated battle. A test brings
 * the player home, wins or grants what it needs, then reaches a result page by fighting or by
 * opening it with a reply built in the test. From there it taps labels as a player would and
 * compares texts, stored values or the current scene. Values needed for a comparison, such as gold
 * or stamina, are read before the step that changes them. Begin, GoldOf and PointsToNextRank serve
 * several of the tests.
 */
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.net;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.shop;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.rules;
using ServerData;

namespace kvo.journeys;

/// <summary>The pages after each kind of end of a battle.</summary>
public sealed class ResultJourneys
{
    /// <summary>
    /// The tests that play FirstQuest from the home screen win QuestBefore first, and the training
    /// test wins BeforeTraining as well.
    /// </summary>
    const int QuestBefore = 10006, FirstQuest = 10101, EndlessQuest = 50400, BeforeTraining = 10106, Training = 40301;

    /// <summary>
    /// Two things are prepared: the rank stands one point below the next, so that the victory
    /// raises it, and the core has lost one point of life, which costs the last star.
    /// </summary>
    [Fact]
    public void The_results_of_a_victory_are_shown_once_with_the_condition_of_the_missing_star()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        // If 80 points are missing, 79 are given here, and a single point from the battle is
        // enough for the new rank.
        game.Arrange(static call => call.Rank.Gain(PointsToNextRank(call) - 1));
        long gold = PlayerValues.Gold;
        var battle = Begin(game, FirstQuest);
        // One point below the maximum is the smallest loss: it misses the star "Whole" but keeps
        // "Half".
        battle.SetCoreLife(battle.MapManager.MaxCoreLife - 1);
        game.WinFight();

        game.Driver.WaitFor<WindowPageResultSummary>();
        game.Driver.Wait(1f);
        game.Show("result-counting");
        // The window of the new rank lies over the summary and has to be answered before the stars
        // are looked at.
        game.Driver.WaitForTouch("OK");
        game.Show("new-rank");
        game.Driver.Tap("OK");
        game.Driver.Wait(6f);
        game.Show("result-summary");
        // The order of the names is the order of the expected sprites, so the "off" sprite belongs
        // to "Whole".
        Assert.Equal(["kit.star.30", "kit.star.30", "kit.star.off.30"], new[] { "Won", "Half", "Whole" }.Select(star =>
            game.Driver.WaitFor($"Stars/{star}").Get<ImageView>()!.Sprite!.Name));
        // The quest had not been won before in this game, so a count of 1 and one addition of its
        // gold show that the victory was booked once.
        Assert.Equal(1, QuestDataBase.Instance.GetDataFromId(FirstQuest).ClearCount);
        Assert.Equal(gold + GoldOf(FirstQuest), PlayerValues.Gold);
        game.Driver.Tap("次へ");
        game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// The table holds the total experience at which a level begins, looked up by that level. With
    /// 500 for the next level and 420 collected so far, the result is 80.
    /// </summary>
    static int PointsToNextRank(Call call) =>
        (int)call.Data.PlayerExperience.Table[(uint)call.Rank.Level + 1] - call.Player.Experience.Value.exp;

    /// <summary>
    /// The test has no assertion of its own. Its check is the last wait, which runs out if the page
    /// of the unit opens behind the detail of the reward and its button can't be touched.
    /// </summary>
    [Fact]
    public void A_new_unit_comes_in_front_of_the_reward_that_the_player_is_reading_about()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        game.Fight(FirstQuest);
        game.WinFight();
        game.Driver.WaitFor<WindowPageResultSummary>();
        game.Driver.WaitForTouch("次へ");
        game.Driver.Tap("Content/Item/Whole/Icon");
        game.Driver.WaitForTouch("閉じる");
        var unit = cWalletManager.Instance.CreateIconData(new ItemData { rid = "unit.28", count = 1 })!;
        // Opened directly while the detail window is still up, so that the two pages are sure to
        // meet.
        WindowPageUnitAcquisition.Open([(unit, true)], skipAcquired: false, 0, null);
        game.Driver.WaitForTouch("Buttons/Skip");
    }

    /// <summary>
    /// The test sends no units of its own, so foes reach the lamp and the defeat page comes. Its
    /// advice has to name the kind of foe that got through most often.
    /// </summary>
    [Fact]
    public void After_a_defeat_the_player_gets_advice_and_can_try_again()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        Begin(game, FirstQuest);
        game.Driver.WaitFor<WindowPageResultDefeat>();
        // The scene of the battle still exists behind the defeat page, and its list of
        // breakthroughs is the source of the expected text. It must be read before the next try
        // replaces the scene.
        var foes = game.Driver.WaitFor<GameScene>().Breakthroughs;
        // With foes of the ids 5, 7, 7 the group of 7 wins, and the text must give its name and
        // the number 2. When two kinds are equal, MaxBy takes the one that comes first in the
        // list.
        var worst = foes.GroupBy(static foe => foe.Id).MaxBy(static kind => kind.Count())!;
        game.Driver.WaitFor($"灯にとどいたのは、{worst.First().FullName}（{worst.Count()}体）");
        game.Show("result-defeat");
        game.Driver.Tap("くわしく");
        game.Driver.WaitFor<WindowPageHelp>();
        game.Show("result-defeat-help");
        game.Driver.Tap("閉じる");
        game.Driver.Drag("Panel/Pages/Frame", new System.Numerics.Vector2(-400f, 0f));
        game.Show("result-defeat-next");
        // Read before the new try is paid for. With 50 stamina and a cost of 8 the question must
        // show 42 as what remains.
        long stamina = UserData.Instance.Stamina;
        int cost = QuestDataBase.Instance.GetDataFromId(FirstQuest).mana;
        game.Driver.Tap("やり直す");
        game.Driver.WaitFor<cResultRetryConfirm>();
        game.Show("result-defeat-retry");
        Assert.Equal($"{stamina - cost}", game.Driver.WaitFor("Price/After").Get<TextLabel>()!.Text);
        game.Driver.Tap("出撃する");
        // Without this wait the search for the defeat page below could find the page of the first
        // battle and pass before the second one has been fought.
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<WindowPageResultDefeat>() == null, "the page has gone");
        // Begin set the speed for the first scene, so the second one needs it again. The driver's
        // longer patience still holds, because the driver is the same.
        game.WaitForFight().ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.WaitFor<WindowPageResultDefeat>();
        game.Driver.Tap("次へ");
        game.Driver.WaitFor<HomeScene>();
    }

    [Fact]
    public void A_defeat_by_time_has_its_own_banner()
    {
        // The limit is counted in frames and kept this short so that time runs out before anything
        // else decides the battle.
        const int Steps = 90;
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        // The record is changed before the fight starts, so that the battle begins with the short
        // limit.
        QuestDataBase.Instance.GetDataFromId(FirstQuest).Row.loseTimeLimitFrame = Steps;
        game.Fight(FirstQuest);
        game.Driver.WaitFor("のこり時間");
        game.Driver.WaitUntil(() => game.Driver.Texts().Contains("時間切れです…"), "the banner tells of the time");
        game.Driver.Wait(0.7f);
        game.Show("time-up");
        game.Driver.WaitFor<WindowPageResultDefeat>();
        game.Driver.WaitFor("灯は、まだ燃えています");
        game.Driver.WaitFor("時間");
        game.Driver.Wait(1f);
        game.Show("result-time-up");
    }

    [Fact]
    public void Whose_lamp_went_out_with_a_guest_is_told_who_has_fallen()
    {
        const int Pier = 10403;
        using var game = new PlayedGame();
        game.GoHome();
        game.WinWayTo(Pier);
        var battle = game.Fight(Pier).Battle!;
        // Before the battle's clock runs the guest may not be among the units, and Single below
        // would throw.
        game.Driver.WaitUntil(() => battle.GameTime > 0, "the guest stands on his circle");
        // The guest is recognised as the one unit whose death damages the core. Single also fails
        // if there were several, which would make the expected name uncertain.
        battle.PlayerManager.GetBattleObjects().Single(static unit => unit.DeadCoreDamage > 0).ChangeLife(0);
        game.Driver.WaitFor<WindowPageResultDefeat>();
        game.Driver.WaitFor("イワオが、たおれてしまいました");
        game.Show("result-guest");
    }

    /// <summary>
    /// Fights a battle, finds it in the log and watches it there. The replay must end with the same
    /// time, core life and number of kills as the battle itself.
    /// </summary>
    [Fact]
    public void A_battle_can_be_watched_again_from_the_album()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        // This object is kept beyond its scene, because its final values are compared with those
        // of the replay.
        var won = Begin(game, FirstQuest);
        game.FightOn();
        game.Driver.WaitFor<WindowPageResultSummary>();
        game.Driver.Tap("スキップ");
        game.Driver.Tap("次へ");
        game.Driver.WaitFor<HomeScene>();

        game.Driver.Wait(2f);
        game.Driver.Tap("ホーム");
        game.Driver.Tap("Left/Tiles/Menu");
        game.Driver.Tap("バトル記録");
        game.Driver.WaitFor<HomeWindowPageBattleLog>();
        game.Show("battle-log");
        game.Driver.Tap("見る");
        // A replay runs in a battle scene like a fight, so the same wait finds it.
        var again = game.WaitForFight();
        again.ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.WaitFor<WindowPageResultReplay>();
        Assert.Equal(
            (won.GameTime, won.CoreLife, won.KillCount),
            (again.Battle!.GameTime, again.Battle.CoreLife, again.Battle.KillCount));
        game.Show("result-replay");
        game.Driver.WaitForTouch("記録にもどる");
        // The button is answered with the Enter key here instead of a tap, and that too must lead
        // back to the log.
        game.Driver.Press(Key.Enter);
        game.Driver.WaitFor<HomeWindowPageBattleLog>();
    }

    [Fact]
    public void A_won_quest_can_be_fought_again_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        Begin(game, FirstQuest);
        game.FightOn();
        game.WaitForResults();
        game.Driver.Tap("もう一度出撃");
        game.Driver.WaitFor<cResultRetryConfirm>();
        game.Show("result-retry");
        game.Driver.Tap("出撃する");
        Assert.Equal(FirstQuest, game.WaitForFight().Quest.Id);
    }

    /// <summary>
    /// In both cases the story comes right after the player's answer. On the same day the next
    /// battle follows it. On the next day the new try is dropped, its run is not under way, and the
    /// login bonus follows instead.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_story_after_a_victory_is_told_also_when_the_player_wants_to_fight_again(bool isNextDay)
    {
        const int QuestWithStory = 10102;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Fight(QuestWithStory, tellsStory: true);
        game.WinFight();
        game.WaitForResults();
        // The day is skipped while the results are open, so the change is noticed only when the
        // player asks for another try.
        if (isNextDay) game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("もう一度出撃");
        // This player has no room for the rewards.
        game.Driver.Tap("OK");
        if (isNextDay) game.Driver.WaitFor("新しい一日");
        // Two quick taps at the same place would count as one.
        game.Driver.Wait(0.5f);
        // On the same day this confirms the question about the next try. On the next day that
        // question is replaced by the message of the new day, which only has to be accepted.
        game.Driver.Tap(isNextDay ? "OK" : "出撃する");
        game.Driver.WaitFor<AdvScene>();
        // The next battle has been paid for already, and its price comes back if the player closes the game now.
        game.Arrange(call => Assert.Equal(!isNextDay, call.Player.QuestRuns.Single().IsUnderWay));
        game.Driver.Tap("スキップ");
        if (isNextDay) game.Driver.WaitFor<WindowLoginBonusPage>();
        else game.WaitForFight();
    }

    /// <summary>
    /// The rank is again one point short. The first press of Escape must not bring the page of the
    /// new rank yet, and the second one must.
    /// </summary>
    [Fact]
    public void An_endless_battle_shows_how_many_bosses_were_beaten_and_a_new_rank()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.WinWayTo(EndlessQuest);
        game.Arrange(static call => call.Rank.Gain(PointsToNextRank(call) - 1));
        // The boss is counted by hand, so the result has a number to show without a boss having
        // been fought down.
        Begin(game, EndlessQuest).AddBossKillCount();
        game.Driver.WaitFor<WindowPageResultEndlessVictory>();
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(3f);
        game.Show("result-endless");
        Assert.Null(SceneObject.FindAnywhere<WindowPlayerRankupPage>());
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<WindowPlayerRankupPage>();
        game.Show("result-endless-rank");
        game.Driver.Tap("OK");
        // The condition is asked repeatedly and carries an assertion of its own. If the battle
        // scene exists at a moment when the result page is gone, the test fails there, even if the
        // player gets home later.
        game.Driver.WaitUntil(static () =>
        {
            // The battlefield doesn't come back before the screen is dark.
            Assert.True(SceneObject.FindAnywhere<GameScene>() == null
                || SceneObject.FindAnywhere<WindowPageResultEndlessVictory>() != null);
            return SceneObject.FindAnywhere<HomeScene>() != null;
        }, "the player is home");
    }

    [Fact]
    public void A_won_training_shows_its_difficulty()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore, BeforeTraining);
        Begin(game, Training);
        game.WinFight();
        game.Driver.Tap("OK");
        game.WaitForResults();
        game.Show("result-training");
        Assert.Null(game.Driver.Find("Skip"));
        game.Driver.Tap("次へ");
        game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// Delegates two battles directly through the server manager, then one more from the result
    /// page, and checks that the closing callback runs a single time for the whole chain.
    /// </summary>
    [Fact]
    public void The_results_of_delegated_battles_are_shown_one_by_one()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore, FirstQuest);
        game.Give("wallet.ticket.quest_skip", 5);
        // No battle is entered here that would choose the quest, so the choice is saved by hand.
        cSaveUtl.Save(FirstQuest, cSaveUtl.SaveKind.SelectQuest);
        int ends = 0;
        // Called before the request, so that the player's state is remembered without the rewards.
        // It returns a function that joins this state with the reply once that has arrived.
        var createResult = cResultData.RememberBefore(deckNumber: 1);
        ServerAccessManager.Instance.SkipQuest(FirstQuest, deckNo: 1, count: 2,
            reply => WindowPageResult.OpenResult(
                createResult(eResultPagePrefabData.Delegate, reply, 2, () => ends++), null), null);
        game.WaitForResults();
        game.Show("result-delegated");
        game.Driver.Tap("もう一度おまかせ");
        game.Driver.WaitFor<cResultDelegateConfirm>();
        game.Show("result-delegate-again");
        // Read after the first two battles, so only the ticket for the repetition counts in the
        // comparison.
        long tickets = QuestData.DelegationTickets;
        game.Driver.Tap("おまかせする");
        game.Driver.WaitUntil(() => QuestData.DelegationTickets == tickets - 1, "another ticket is used");
        game.WaitForResults();
        game.Driver.Tap("次へ");
        game.Driver.WaitUntil(() => ends > 0, "the results are over");
        // The wait above ends at the first call. This second gives a surplus call the time to show
        // up before the count is compared.
        game.Driver.Wait(1f);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// Shows a reply filled with very large amounts twice, first without and then with abilities.
    /// The pictures are there to be looked at, and the test itself checks that the pages can be
    /// opened and tapped through.
    /// </summary>
    [Fact]
    public void The_results_have_room_for_the_largest_numbers_and_the_longest_names()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Arrange(static call => call.Rank.Gain(9_999_999));
        PlayedGame.TakeTheStrongest();
        cSaveUtl.Save(FirstQuest, cSaveUtl.SaveKind.SelectQuest);
        var reply = new SkipQuestResponseData
        {
            quest_id = FirstQuest,
            gold = 99_999_999,
            clear_rewards = [.. Enumerable.Repeat(new ItemData("wallet.point.free_coin", 999_999), 12)],
        };
        See("result-largest");
        var abilities = AbilityDataBase.Instance;
        // The ids are sorted by the length of their texts, longest first, and four are taken, so
        // the lines are filled as far as the data allows.
        reply.sub_skill_rewards = [.. abilities.GetPossessAttachAbilityIds()
            .OrderByDescending(id => abilities.GetAttachAbilityData(id)!.text.Length).Take(4)
            .Select(static id => new PlayerSubSkill($"skill.attachable.{id}", 1))];
        See("result-abilities");

        // Uses the reply as it stands at the moment of the call, so the second picture also has
        // the abilities added in between. It closes the page at the end, which leaves the way free
        // for the next call.
        void See(string picture)
        {
            var result = cResultData.RememberBefore(deckNumber: 1)(
                eResultPagePrefabData.Delegate, reply, tryNum: 100, finishCallback: null);
            result.SetTrainingEventData(999);
            WindowPageResult.OpenResult(result, popupMessage: null);
            game.WaitForResults();
            game.Show(picture);
            // The player is told once that there was no room for everything.
            game.TapThrough("もう一度おまかせ", "OK", "やめる", "次へ");
        }
    }

    /// <summary>
    /// The first quest costs a key and has no count of tries, so that part must be missing. The
    /// second costs stamina and must show it.
    /// </summary>
    [Theory]
    [InlineData(60000, "洞の鍵", false)]
    [InlineData(40603, "スタミナ", true)]
    public void The_question_before_another_try_names_its_cost_and_the_tries_left(
        int quest, string cost, bool isLimited)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // The question is opened without a battle. Its callback is empty because the test never
        // answers it.
        WindowPageManager.Instance.OpenDialog<cResultRetryConfirm>(eResultPopupData.PopUp_4.GetPrefabPath(), page =>
            page.Setup(QuestDataBase.Instance.GetDataFromId(quest), useStamina: true, static () => { }));
        game.Driver.WaitFor<cResultRetryConfirm>();
        game.Show($"result-retry-{quest}");
        Assert.Equal(cost, game.Driver.WaitFor("Price/Name").Get<TextLabel>()!.Text);
        Assert.Equal(isLimited, game.Driver.Find("Tries/Name") != null);
    }

    /// <summary>
    /// The quest is still open when the question appears and closes before the answer. The player
    /// must get a message, the results must end through their callback, and no battle may start.
    /// </summary>
    [Fact]
    public void A_quest_that_ends_during_the_question_before_another_try_leads_on_with_a_message()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore, FirstQuest);
        cSaveUtl.Save(FirstQuest, cSaveUtl.SaveKind.SelectQuest);
        bool isOver = false;
        var reply = new SkipQuestResponseData { quest_id = FirstQuest };
        WindowPageResult.OpenResult(cResultData.RememberBefore(deckNumber: 1)(
            eResultPagePrefabData.Summary, reply, tryNum: 1, () => isOver = true), popupMessage: null);
        game.WaitForResults();
        game.Driver.Tap("もう一度出撃");
        game.Driver.WaitFor<cResultRetryConfirm>();

        const string Yesterday = "2020/01/01 05:00:00";
        // Both the client's record and the server's get the past time, and only after the question
        // is open. Done earlier, the question might not appear at all.
        QuestDataBase.Instance.GetDataFromId(FirstQuest).Row.closeTime = Yesterday;
        game.Arrange(static call => call.Data.Quests.GetData(FirstQuest)!.closeTime = Yesterday);
        game.Driver.Tap("出撃する");
        game.Driver.WaitFor("期間が終わりました");
        game.Driver.Wait(1f);
        game.Show("result-retry-over");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(() => isOver, "the results are over");
        // The test never left the home scene, so finding it still there shows that no battle was
        // loaded.
        Assert.IsType<HomeScene>(SceneChanger.Instance.GetNowScene());
    }

    /// <summary>
    /// The panel is given 1001 gold. One star leaves the number as it is, the second adds 200 and
    /// the third another 300, which makes 1201 and 1501.
    /// </summary>
    [Theory, InlineData(1, "1001"), InlineData(2, "1201"), InlineData(3, "1501")]
    public void On_the_small_result_panel_the_rewards_for_stars_are_added(int stars, string gold)
    {
        using var game = new PlayedGame();
        game.GoHome();
        var reply = new SkipQuestResponseData
        {
            quest_id = FirstQuest,
            initial_rewards = [new("wallet.point.free_coin", 20)],
            clear_rewards = [new("item.equip_shard.wood", 2)],
        };
        var result = cResultData.RememberBefore(deckNumber: 1)(eResultPagePrefabData.Victory, reply, 1, null);
        var decided = false;
        WindowPageManager.Instance.OpenDialog<cResultSummary>(cResultSummary.TemplatePath, panel =>
            panel.Setup(result, stars, 1001, () => decided = true, static _ => { }, static () => { }));
        game.Driver.WaitFor<cResultSummary>();
        game.Show("result-panel");
        Assert.Equal(gold, game.Driver.WaitFor("Gold/Number").Get<TextLabel>()!.Text);
        game.Driver.Tap("次へ");
        // There is no wait after the tap, so the callback must have run by the time Tap returns.
        Assert.True(decided);
    }

    static long GoldOf(int quest) => QuestDataBase.Instance.GetDataFromId(quest).Gold;

    /// <summary>
    /// Starts the quest at the highest speed and returns its battle. The driver's patience is
    /// raised for the rest of the test, since a wait for a result page spans a whole battle.
    /// </summary>
    static GameSystem Begin(PlayedGame game, int quest)
    {
        var scene = game.Fight(quest);
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.Patience = 180;
        return scene.Battle!;
    }
}
