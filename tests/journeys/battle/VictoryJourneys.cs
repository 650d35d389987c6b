/*
 * Follows the player from a won quest through the banner, the results and the way home, and checks
 * what the victory has opened, given or selected. xUnit creates the class anew for each test case,
 * so each one gets its own game, already brought home and with the quest before LastOfChapter won.
 * Win stops at the open results and WinAndGoOn continues to the home scene. Both need a fight that
 * has already been started.
 */
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys;

/// <summary>Everything that a player sees after winning a quest for the first time.</summary>
public sealed class VictoryJourneys : IDisposable
{
    /// <summary>
    /// The three follow one another: 10006 closes a chapter, 10101 opens the next one, and 10102
    /// comes after it.
    /// </summary>
    const int LastOfChapter = 10006, Quest = 10101, NextQuest = 10102;

    readonly PlayedGame m_game = new();

    public VictoryJourneys()
    {
        m_game.GoHome();
        // Wins 10005, so that the last quest of the chapter is the next to be fought and its first
        // victory is left to the tests.
        m_game.Win(LastOfChapter - 1);
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void After_a_victory_the_next_quest_is_unlocked()
    {
        m_game.Win(LastOfChapter);
        string next = QuestDataBase.Instance.GetDataFromId(NextQuest).Name;
        m_game.TapThrough("クエスト", "メイン", "第1章　物干し台の船");
        // Looked up before the victory, so that finding the quest later proves that the victory
        // unlocked it.
        Assert.Null(m_game.Driver.Find(next));

        m_game.Fight(Quest);
        WinAndGoOn();
        m_game.Driver.WaitFor<cQuestStatePageMain>();
        m_game.Driver.Wait(2f);
        m_game.Show("quest-opened");
        Assert.True(m_game.Driver.CanTouch("BackButton"));
        m_game.TapThrough(next, "Panel/Sortie", "出撃する");
        Assert.Equal(NextQuest, m_game.WaitForFight().Quest.Id);
    }

    [Fact]
    public void A_unit_won_with_a_first_victory_is_presented()
    {
        const int Kaji = 3;
        m_game.Win(LastOfChapter);
        // If the player already had the unit, it would not be new and the page awaited below would
        // have no reason to appear.
        Assert.Null(UserData.Instance.GetPossUnitFromCardId(Kaji));
        m_game.Fight(Quest);
        m_game.WinFight();
        m_game.Driver.WaitFor<WindowPageUnitAcquisition>();
        m_game.Driver.WaitFor("新しい仲間");
        m_game.Driver.Tap("スキップ");
        m_game.Driver.Tap("次へ");
        m_game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// Skipping must leave the cards in their final state. One unit is trained to the limit
    /// beforehand, so that the full bar is tested too.
    /// </summary>
    [Fact]
    public void Units_show_what_they_have_learnt_also_when_the_results_are_skipped_at_once()
    {
        const int HighestClass = 2;
        m_game.Arrange(static call =>
        {
            var grown = call.Player.Units.Change(call.Player.Units.First().instance_id);
            grown.rank = HighestClass;
            // The largest possible amount stands for more experience than a unit can use.
            call.Units.Train(grown, int.MaxValue);
        });
        m_game.Fight(LastOfChapter);
        m_game.WinFight();
        m_game.Driver.Tap("スキップ");
        m_game.Driver.Wait(6f);
        // Views without a final value have no unit to compare and are left out.
        var team = m_game.Driver.WaitFor<WindowPageResultSummary>().Object.GetAllBelow<ResultSDParamView>()
            .Where(static unit => unit.EndPlayerValue != null).ToList();
        // An empty list would pass the loop below without checking anything.
        Assert.NotEmpty(team);
        foreach (var unit in team)
        {
            // The expected level is worked out from the unit's final value, independently of what
            // the card displays.
            var now = GameDataFactory.Instance.CreatePlayerData(unit.EndPlayerValue, isRental: false)!;
            Assert.Equal($"Lv {now.Level}", unit.Object.Find<TextLabel>("Card/Level")!.Text);
            if (now.IsLevelMax) Assert.Equal(1f, unit.Object.GetBelow<Slider>()!.Rate);
        }
        // Makes sure that the trained unit was in the team. Without it the check of the full bar
        // might never have run.
        Assert.Contains(team, static unit => unit.EndPlayerValue.Rank == HighestClass);
    }

    [Fact]
    public void The_battlefield_stays_hidden_after_a_look_at_a_unit_among_the_rewards()
    {
        m_game.GiveAll();
        m_game.Fight(Quest);
        m_game.WinFight();
        m_game.WaitForResults();
        HomeWindowPageUnitDetailRework.Open(GameDataFactory.Instance.CreatePlayerData(1)!);
        m_game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        m_game.Driver.Wait(1f);
        m_game.Driver.Press(Key.Escape);
        // Looks at 30 frames one after another, because a battlefield that shows through for a
        // single frame would escape one check at the end. The scenery has to stay just one step
        // below the results.
        for (int frame = 0; frame < 30; frame++)
        {
            Assert.Equal(CanvasOrder.BattleResult - 1, SceneObject.FindAnywhere<LeftScenery>()!.Get<Canvas>()!.Order);
            m_game.Driver.Frames(1);
        }
    }

    [Fact]
    public void The_battlefield_stays_hidden_behind_the_warning_that_follows_the_result()
    {
        // With everything given, the player has no room for the rewards, which brings up the
        // warning.
        m_game.GiveAll();
        m_game.Fight(Quest);
        m_game.WinFight();
        m_game.Driver.Tap("スキップ");
        m_game.Driver.Tap("次へ");
        m_game.Driver.WaitFor("持ち物がいっぱいです");
        m_game.Driver.Wait(2f);
        Assert.NotNull(SceneObject.FindAnywhere<LeftScenery>());
        m_game.Show("result-full");
        m_game.Driver.Tap("OK");
        m_game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// In the second case the chapter is opened by the first victory and the quest is then won
    /// again. The repeated victory must not lose the selection of the new chapter.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_new_chapter_is_selected_also_after_going_home(bool fightsAgainFirst)
    {
        m_game.Fight(LastOfChapter);
        if (fightsAgainFirst)
        {
            Win();
            m_game.TapThrough("もう一度出撃", "出撃する");
            m_game.WaitForFight();
        }
        WinAndGoOn();
        m_game.TapThrough("ホーム", "クエスト", "メイン");
        m_game.Driver.WaitFor(QuestDataBase.Instance.GetDataFromId(Quest).Name);
    }

    [Fact]
    public void After_the_first_victory_over_a_boss_its_next_level_is_shown()
    {
        const int Boss = 50100, NextLevel = 50101;
        m_game.WinWayTo(Boss);
        m_game.Fight(Boss);
        WinAndGoOn();
        m_game.Driver.WaitFor<cQuestStatePageBossChallenge>();
        // The choice is read from the saved value, where 0 would mean that nothing was saved.
        Assert.Equal(NextLevel, cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));
    }

    [Fact]
    public void A_new_chapter_is_selected_also_when_the_day_ends_before_the_quest_is_fought_again()
    {
        m_game.Fight(LastOfChapter);
        Win();
        // The day changes while the results are open, so the wish to fight again ends in a message
        // and the way home. The new chapter must have been saved all the same.
        m_game.Game.Host.Skip(TimeSpan.FromDays(1));
        m_game.TapThrough("もう一度出撃", "OK");
        m_game.Driver.WaitFor<HomeScene>();
        m_game.CloseLoginBonus();
        Assert.Equal(Quest, cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));
    }

    [Fact]
    public void A_battle_that_ends_on_the_next_day_is_still_rewarded()
    {
        m_game.Win(LastOfChapter);
        long gold = PlayerValues.Gold;
        m_game.Fight(Quest);
        // Stops one second before the day changes. With 9 hours left, the clock moves by 8:59:59,
        // and the wait of three seconds then crosses the border during the battle.
        m_game.Game.Host.Skip(ClientTime.GetNextBeginningOfDay() - ClientTime.Now - TimeSpan.FromSeconds(1));
        Assert.False(ClientTime.IsDayChangeDue);
        m_game.Driver.Wait(3f);
        Assert.True(ClientTime.IsDayChangeDue);
        WinAndGoOn();
        var record = QuestDataBase.Instance.GetDataFromId(Quest);
        // Compares the count and the gold together: one victory, paid once, although the day has
        // changed.
        Assert.Equal((1, gold + record.Gold), (record.ClearCount, PlayerValues.Gold));

        m_game.Driver.Wait(2f);
        m_game.Show("next-day");
        m_game.Driver.Tap("ホーム");
        m_game.CloseLoginBonus();
        // The change stays due through the battle and its results, and is settled once the player
        // is home and the bonus is closed.
        Assert.False(ClientTime.IsDayChangeDue);
    }

    /// <summary>
    /// An error is provoked while the summary is running, and the button that leads on must work
    /// nevertheless.
    /// </summary>
    [Fact]
    public void After_an_error_in_the_results_the_player_can_go_on()
    {
        m_game.ExpectsTrouble = true;
        m_game.Fight(LastOfChapter);
        m_game.WinFight();
        m_game.Driver.WaitFor<WindowPageResultSummary>();
        var events = EventDataBase.Instance.GetEventDataTable().table;
        var first = events[0];
        // The results look for the festival of the quest, and fail at this gap.
        events[0] = null!;
        m_game.Driver.Wait(6f);
        // The entry is put back before the page is left, so that the error stays limited to the
        // results.
        events[0] = first;
        m_game.Driver.Tap("次へ");
        m_game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// A tap as soon as the stars are found must leave the banner open, and one 0.8 seconds later
    /// must close it with its stars.
    /// </summary>
    [Fact]
    public void The_banner_of_a_victory_can_be_closed_when_its_stars_have_appeared()
    {
        const string Banner = "Btl_Phase_Win", Stars = "Btl_Phase_Win_Star_3";
        m_game.Fight(LastOfChapter);
        m_game.WinFight();
        m_game.Driver.WaitFor(Stars);
        m_game.Driver.Tap(Screen.Size * 0.5f);
        Assert.NotNull(m_game.Driver.Find(Banner));
        m_game.Driver.Wait(0.8f);
        m_game.Driver.Tap(Screen.Size * 0.5f);
        Assert.Null(m_game.Driver.Find(Banner));
        Assert.Null(m_game.Driver.Find(Stars));
        m_game.Driver.WaitFor<WindowPageResultSummary>();
    }

    /// <summary>
    /// Ends the running fight with a victory and leaves the results open, for tests that act on
    /// that page.
    /// </summary>
    void Win()
    {
        m_game.WinFight();
        m_game.WaitForResults();
    }

    void WinAndGoOn()
    {
        Win();
        m_game.Driver.Tap("次へ");
        m_game.Driver.WaitFor<HomeScene>();
    }
}
