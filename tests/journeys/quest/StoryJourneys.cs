/*
 * Tests how stories are told: over the home, in a row, while loading, as a unit's story with a
 * reward, and around or during a battle. AdvScene.CallAdvScene returns at once and reports the end
 * through its callback, so a test waits for the ScenarioEngine and then watches its lines, stage
 * and settings. ReadUntil reads on by touch until a condition holds, while SkipStory checks which
 * story runs and skips it. Both are also the way to get past a story whose text doesn't matter,
 * and other journeys use SkipStory too.
 */
using System.Numerics;
using kvo.battle;
using kvo.client.battle;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.scenario;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.web;
using kvo.server.hosting;

namespace kvo.journeys.quest;

public sealed class StoryJourneys
{
    /// <summary>In frames, or in taps.</summary>
    const int LongestReading = 20_000;

    /// <summary>
    /// Each quest is reached by winning the one before it, so the tests about battles win
    /// QuestBefore first. StoryOfSomebody is the story that is started in the middle of a battle.
    /// </summary>
    const int QuestBefore = 10006, FirstQuest = 10101, SecondQuest = 10102, StoryOfSomebody = 101;
    const string First = "main-1-1", Second = "main-1-2";

    [Fact]
    public void After_a_story_the_home_is_unchanged()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The home's music is noted before the story begins, since it must differ during the story
        // and be the same again at the end.
        int music = SoundManager.Instance.GetCurrentBgm();

        bool isOver = false;
        AdvScene.CallAdvScene([First], then: () => isOver = true);
        // Checked without any waiting, because the home mustn't take a touch even before the
        // story's engine exists.
        Assert.False(game.Driver.CanTouch("クエスト"));
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        // ReadUntil asks before each touch, so it stops with exactly two lines told.
        ReadUntil(game, () => engine.Lines.Count == 2);
        game.Driver.Wait(1.5f);
        Assert.Equal("ハル", engine.Lines[^1].Speaker);
        Assert.Equal(["haru", "suzu"], engine.Stage.Actors.Select(static actor => actor.Person!.name));
        Assert.NotEqual(music, SoundManager.Instance.GetCurrentBgm());
        game.Show("story");

        // Escape opens the list of lines, and pressed again it closes the list instead of leaving
        // the story.
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor("Backlog/Window/Close");
        game.Show("story-log");
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("スキップ");
        // Putting the text away also has to end the skipping just begun, or lines would be added
        // during the pause. The next touch on the screen only brings the text back, so the count
        // stays the same.
        game.Driver.Tap("消す");
        int told = engine.Lines.Count;
        game.Driver.Wait(0.5f);
        Assert.False(game.Driver.CanTouch("ログ"));
        game.Driver.Tap("Screen");
        Assert.Equal(told, engine.Lines.Count);

        ReadUntil(game, () => isOver);
        game.Driver.Wait(1f);
        Assert.Equal(music, SoundManager.Instance.GetCurrentBgm());
        game.Driver.Tap("クエスト");
        game.Driver.WaitFor("メイン");
    }

    [Fact]
    public void Space_Enter_and_the_wheel_turn_the_page_of_a_story()
    {
        using var game = new PlayedGame();
        game.GoHome();
        AdvScene.CallAdvScene([First]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        // The number of lines expected so far. The waits compare for equality, so a turn that
        // moved two pages at once would fail just like one that moved none.
        int lines = 1;
        game.Driver.WaitUntil(() => engine.Lines.Count == lines, "the story begins");
        // A page of the home that opens too late lies behind the story, and must not hold it.
        HomeWindowPageBeginnerPanelMission.Open();
        foreach (var turn in (Action[])
            [
                () => game.Driver.Press(Key.Space), () => game.Driver.Press(Key.Enter),
                () => TurnWheel(1),
                // A touch pad goes on turning for a while, also when frames are late.
                () => TurnWheel(1, 6, 6, 6, 6),
            ])
        {
            // The pause lets the text finish and the previous turn fade away, so that each way of
            // turning is tried by itself.
            game.Driver.Wait(5f);
            turn();
            lines++;
            game.Driver.WaitUntil(() => engine.Lines.Count == lines, "the next text comes");
        }

        // The story waits while the list of lines is open.
        game.Driver.Wait(5f);
        // Escape opens the list of lines, so the Space after it must not count as a turn.
        game.Driver.Press(Key.Escape);
        game.Driver.Press(Key.Space);
        game.Driver.Wait(1f);
        Assert.Equal(lines, engine.Lines.Count);

        // Turns the wheel once in each frame, with frames of the given lengths. The last case
        // sends five turns, one in a short frame and four in longer ones, and still only one page
        // may be turned.
        void TurnWheel(params int[] frames)
        {
            foreach (int length in frames)
            {
                game.Driver.Host.Pointers.Queue.TurnWheel(Screen.Size * 0.5f, new Vector2(0f, -1f));
                game.Driver.Host.Frame(length);
            }
        }
    }

    [Fact]
    public void A_double_click_on_a_button_of_a_story_counts_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        bool isOver = false;
        AdvScene.CallAdvScene([First], then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        ReadUntil(game, () => engine.Lines.Count == 2);
        // If the second touch counted, it would land on the bare screen and bring the text back.
        DoubleClick("消す");
        Assert.True(engine.Message.IsPutAway);
        game.Driver.Tap("Screen");
        DoubleClick("スキップ");
        game.Driver.WaitUntil(() => isOver, "the story is skipped");

        void DoubleClick(string button)
        {
            // The place is taken once, so the second touch hits the same spot even when the button
            // has gone by then.
            var place = game.Driver.WaitForTouch(button);
            game.Driver.Tap(place);
            game.Driver.Tap(place);
        }
    }

    /// <summary>Who turns the pages quickly clicks once more before noticing that the last one has gone.</summary>
    [Fact]
    public void A_quick_click_after_the_last_page_of_a_story_presses_nothing_behind_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The place belongs to a button of the home, but while the story lies over it each touch
        // there turns a page. The touch right after the story's end is the one that could open the
        // presents by mistake.
        var place = game.Driver.WaitForTouch("Left/Tiles/Present");
        AdvScene.CallAdvScene([First]);
        game.Driver.WaitFor<AdvScene>();
        while (SceneObject.FindAnywhere<AdvScene>() != null) game.Driver.Tap(place);
        game.Driver.Tap(place);
        game.Driver.Wait(1f);
        Assert.False(WindowPageManager.Instance.IsAnyOpened());
        // After a second the same button has to work again, which shows that touches were held
        // back only for a moment.
        game.Driver.Tap("Left/Tiles/Present");
        game.Driver.WaitUntil(WindowPageManager.Instance.IsAnyOpened, "the next click counts");
    }

    [Fact]
    public void A_sleeping_character_keeps_sleeping_until_another_mood()
    {
        using var game = new PlayedGame();
        game.GoHome();
        AdvScene.CallAdvScene(["tutorial-3"]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        // The count is asked first, because there is no last line before the story has begun.
        // Later conditions can do without it.
        ReadUntil(game, () => engine.Lines.Count > 0
            && engine.Lines[^1].Text.StartsWith("寝息", StringComparison.Ordinal));
        Assert.Equal("Emt5_Slp", NameOfMotion(engine, "kaya"));
        Assert.Equal("Emt1_Nor", NameOfMotion(engine, "nagi"));
        ReadUntil(game, () => engine.Lines[^1].Text.StartsWith("うん。起きた", StringComparison.Ordinal));
        Assert.Equal("Emt1_Nor", NameOfMotion(engine, "kaya"));

        // The sign over a head goes with its owner.
        engine.Stage.Mark("kaya", "zzz");
        game.Driver.Wait(0.5f);
        Assert.NotNull(SceneObject.FindAnywhere<ScenarioMark>());
        engine.Stage.Empty();
        game.Driver.Wait(0.5f);
        Assert.Null(SceneObject.FindAnywhere<ScenarioMark>());
    }

    [Fact]
    public void A_character_keeps_its_mood_while_another_one_speaks()
    {
        using var game = new PlayedGame();
        game.GoHome();
        AdvScene.CallAdvScene(["tutorial-4"]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        ReadUntil(game, () =>
            engine.Lines.Count > 0 && engine.Lines[^1].Text.StartsWith("ええ。とても", StringComparison.Ordinal));
        // The lines are found by how their text begins, so other lines can be added before them
        // without changing the test.
        Assert.Equal("Emt4_Sad", NameOfMotion(engine, "haru"));
        ReadUntil(game, () => engine.Lines[^1].Text.StartsWith("そっちを先に", StringComparison.Ordinal));
        Assert.Equal("Emt3_Sur", NameOfMotion(engine, "haru"));
    }

    /// <summary>
    /// Reads the motion that the figure is playing now. The character has to stand on the stage,
    /// otherwise First throws.
    /// </summary>
    static string NameOfMotion(ScenarioEngine engine, string name) =>
        engine.Stage.Actors.First(actor => actor.Person!.name == name).Get<SkeletonView>()!.Current!.Motion.name;

    [Fact]
    public void Several_stories_are_told_one_after_the_other()
    {
        using var game = new PlayedGame();
        game.GoHome();
        List<string> ends = [];
        // Three calls are made before the first story has begun, so they have to wait for each
        // other. The empty one tells nothing, but its callback still waits for its turn: the order
        // is both, none, second.
        AdvScene.CallAdvScene([First, Second], then: () => ends.Add("both"));
        AdvScene.CallAdvScene([], then: () => ends.Add("none"));
        AdvScene.CallAdvScene([Second], then: () => ends.Add("second"));
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.Tap("オート");
        // With auto on the text advances without touches, so more than two lines must come within
        // ten seconds.
        game.Driver.Wait(10f);
        Assert.True(engine.Lines.Count > 2);

        // Nobody could read on while the window is minimised.
        game.Game.Host.ReportPause(true);
        // The count is taken after three seconds, so that whatever was already under way when the
        // pause was reported can't look like progress.
        game.Driver.Wait(3f);
        int told = engine.Lines.Count;
        game.Driver.Wait(10f);
        Assert.Equal(told, engine.Lines.Count);
        game.Game.Host.ReportPause(false);
        game.Driver.Wait(10f);
        Assert.True(engine.Lines.Count > told);

        // Skipping ends together with the story.
        game.Driver.Tap("スキップ");
        // One engine tells all stories of a call, and its label shows which of them runs. A later
        // call gets another engine, which is why the wait below looks for one that differs from
        // this.
        game.Driver.WaitUntil(() => engine.StartLabel == Second, "the second story begins");
        Assert.False(engine.Config.IsSkip);
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => ends.Count == 2, "both are over");
        Assert.Equal(["both", "none"], ends);
        game.Driver.WaitUntil(() => SceneObject.FindAnywhere<ScenarioEngine>() is { } next && next != engine,
            "the story that waited begins");
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => ends.Count == 3, "it is over, too");
        game.Driver.Tap("クエスト");
        game.Driver.WaitFor("メイン");
    }

    [Fact]
    public void A_lantern_is_shown_while_a_story_loads()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Each answer for the story's files comes late, which keeps the loading on the screen long
        // enough to be looked at.
        game.Game.Server.Options.Faults.Add(
            Fault.SlowAnswer(TimeSpan.FromSeconds(0.2)) with { Path = "assetbundles/", Times = 100 });
        // This setting is static and would affect the tests that follow, so it is set back even
        // when a check in between fails.
        WebRequest.HoldsTime = false;
        try
        {
            AdvScene.CallAdvScene([First]);
            game.Driver.WaitFor("よみこみ中…");
            Assert.False(game.Driver.CanTouch("ログ"));
            game.Driver.Wait(0.5f);
            game.Show("story-loading");
            // Frames pass much faster than requests. The replies have to arrive before the requests give up.
            for (int frame = 0; frame < 800 && game.Driver.Find("よみこみ中…") != null; frame++)
            {
                game.Driver.Frames(1);
                Thread.Sleep(10);
            }
        }
        finally { WebRequest.HoldsTime = true; }
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the story begins");
        Assert.Null(game.Driver.Find("よみこみ中…"));
    }

    [Fact]
    public void The_first_reading_of_a_units_story_gives_its_reward()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // Takes the first unit story with a reward that the player has a state for and hasn't
        // read. A story without a state doesn't match the pattern.
        var story = StoryDataBase.Instance.GetUnitStory().First(static story => story.IsRewardItem
            && UserData.Instance.StoryState.Find(eStoryCategory.Unit, story.id) is { IsAlreadyRead: false });
        var chain = StoryDataBase.Instance.FindStoryGroup(story.id, eStoryCategory.Unit)!;
        // With a single story in the chain nobody is asked to go on with the next one, so the end
        // follows directly.
        Assert.Single(chain.Stories);

        int ends = 0;
        // The first round brings the reward and the second must not. While the reward window is
        // open the callback hasn't run yet, so the count is still 0; closing the window makes it
        // 1, and the second round makes it 2.
        for (int time = 1; time <= 2; time++)
        {
            StoryDataBase.PlayStory(story, [chain], _ => ends++);
            game.Driver.Tap("読む");
            SkipStory(game, story.scenario_name);
            if (time == 1)
            {
                game.Driver.WaitFor<WindowPageRewardItemViewBase>();
                game.Show("story-reward");
                Assert.Equal(0, ends);
                game.Driver.Press(Key.Escape);
            }
            game.Driver.WaitUntil(() => ends == time, "the story was read");
            Assert.True(UserData.Instance.StoryState.IsAlreadyRead(eStoryCategory.Unit, story.id));
        }
        Assert.Null(SceneObject.FindAnywhere<WindowPageRewardItemViewBase>());
    }

    /// <summary>The quest begins with a story, and the next one ends with one.</summary>
    [Fact]
    public void Stories_are_told_before_and_after_a_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        GameScene.StartQuest(FirstQuest, playStory: true);
        game.Driver.WaitFor<ScenarioEngine>();
        // The checks below have to come right at the moment when skipping becomes possible, while
        // the scene is still changing.
        game.Driver.WaitUntil(() => game.Driver.CanTouch("スキップ"), "the story can be skipped");
        Assert.True(SceneChanger.Instance.IsChanging, "The player needn't wait until the story has faded in.");
        Assert.True(game.Game.Host.ReportClosing(), "The next login gives back the price, so nobody is asked.");
        // Single also makes sure that the start has left exactly one run on the server.
        game.Arrange(static call => Assert.True(call.Player.QuestRuns.Single().IsUnderWay));
        SkipStory(game, "main-1-1");
        var battle = game.WaitForFight();
        Assert.Null(SceneObject.FindAnywhere<ScenarioEngine>());

        // Giving up the battle leads home and must also end the run on the server.
        battle.OnRetire();
        game.Driver.WaitUntil(static () => SceneChanger.Instance is { IsChanging: false } scenes
            && scenes.GetNowScene() is HomeScene, "the player is at home");
        game.Arrange(static call => Assert.False(call.Player.QuestRuns.Single().IsUnderWay,
            "The next login would give back the price of a battle that was given up."));
        // The first quest is now won without being played, because only the story after the second
        // one matters here.
        game.Win(FirstQuest);
        GameScene.StartQuest(SecondQuest, playStory: true);
        game.WaitForFight();
        game.WinFight();
        game.Driver.WaitUntil(() => game.Driver.CanTouch("次へ"), "the result shows");
        // The number of result pages isn't fixed here, so the button is pressed whenever it can be
        // touched until the story appears.
        while (SceneObject.FindAnywhere<ScenarioEngine>() == null)
        {
            if (game.Driver.CanTouch("次へ")) game.Driver.Tap("次へ");
            game.Driver.Wait(1f);
        }
        SkipStory(game, "main-1-2");
        game.Driver.WaitFor<QuestStateController>();
    }

    [Fact]
    public void A_story_during_a_battle_does_not_change_the_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestBefore);
        var scene = game.Fight(FirstQuest);
        var battle = scene.Battle!;
        game.Driver.Wait(3f);
        int music = SoundManager.Instance.GetCurrentBgm();
        var units = battle.PlayerManager.GetBattleObjects();
        // Fights on until a unit is in the field, since the unit's menu is needed to see that the
        // story hides it.
        game.FightOn(() => units.Count > 0);
        game.Driver.WaitFor<BattleHud>().SelectPlayer(units[0]);
        game.Driver.WaitFor("Action/Move");
        // Sends the event that starts the story directly, without anybody having to fall in the
        // battle.
        battle.MapManager.ParamExec(CharacterType.ParamActionTiming.Dead, [2, StoryOfSomebody]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        Assert.Null(game.Driver.Find("Story/Night"));
        Assert.Null(game.Driver.Find("Action/Move"));
        // The clock and a hash of the battle are kept together. They are compared in every frame
        // until the engine is gone, so even a change that was undone later would be noticed.
        var (time, hash) = (battle.GameTime, ShortHash.Of(battle));
        ReadUntil(game, () => engine.Lines.Count > 3);
        // No place can be kept here, because the way on leads elsewhere.
        Assert.Equal(eScenarioSave.Disable, engine.SaveType);
        Assert.False(game.Driver.CanTouch("読みこむ"));
        game.Show("story-battle");
        game.Driver.Tap("スキップ");
        while (Life.IsAlive(engine))
        {
            Assert.Equal((time, hash), (battle.GameTime, ShortHash.Of(battle)));
            game.Driver.Frames(1);
        }
        Assert.Equal(music, SoundManager.Instance.GetCurrentBgm());
        // The clock has to run on by more than 30, and Escape must open the pause again, so both
        // time and keys belong to the battle once more.
        game.Driver.WaitUntil(() => battle.GameTime > time + 30, "the battle goes on");
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<cPausePage>();
    }

    /// <summary>Missing figures, voices, places and sounds would be reported in the game's log.</summary>
    [Fact]
    public void Every_story_of_the_game_can_be_read_to_its_end()
    {
        // The expectations come from the story files themselves, read in a fixed order. A line
        // such as "== main-1-1 Title" begins a scene, and its second word is the name to call.
        string[] script = [.. Directory.GetFiles(Path.Combine(SourceFolder.Content, "game", "stories"))
            .Order(StringComparer.Ordinal).SelectMany(File.ReadLines)];
        string[] scenes = [.. script.Where(static line => line.StartsWith("== ", StringComparison.Ordinal))
            .Select(static line => line.Split(' ')[1])];
        using var game = new PlayedGame();
        game.GoHome();

        bool isOver = false;
        AdvScene.CallAdvScene(scenes, then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        HashSet<string> stood = [""];
        for (int left = LongestReading; !isOver && left > 0; left--)
        {
            // Skipping ends with each story, so it is switched on again in every frame. The stage
            // is looked at in every frame too, or a group that stands only briefly would be
            // missed.
            engine.Config.IsSkip = true;
            stood.Add(Sorted(engine.Stage.Actors.Select(static actor => actor.Person!.name)));
            game.Driver.Frames(1);
        }

        Assert.True(isOver, $"the story {engine.StartLabel} goes on");
        // Without this, a folder with hardly any stories would pass the checks that follow.
        Assert.True(scenes.Length > 70);
        // Only lines of text count. Empty lines and those that begin with #, = or @ are never
        // told, so any difference means a line was lost or told twice.
        Assert.Equal(script.Count(static line => line.Length > 0 && line[0] is not ('#' or '=' or '@')),
            engine.Lines.Count);
        // What remains are the groups that a file asks for but that never stood on the stage
        // together.
        Assert.Empty(script.Where(static line => line.StartsWith("@stage", StringComparison.Ordinal))
            .Select(static line => Sorted(line.Split(' ').Skip(1))).Except(stood));
    }

    /// <summary>
    /// Puts names into one fixed order, so that "suzu haru" and "haru suzu" count as the same
    /// group.
    /// </summary>
    static string Sorted(IEnumerable<string> names) => string.Join(' ', names.Order(StringComparer.Ordinal));

    /// <summary>
    /// Waits for the first line before it checks the name and skips, so a wrong story fails here
    /// and not later. It returns right after the touch, and the caller has to wait for what follows
    /// the story.
    /// </summary>
    internal static void SkipStory(PlayedGame game, string name)
    {
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the story begins");
        Assert.Equal(name, engine.StartLabel);
        game.Driver.Tap("スキップ");
    }

    /// <summary>
    /// Touches the screen when it takes touches and lets three frames pass each time. The condition
    /// is asked before each touch, so nothing is read beyond it, and if it holds at once there is
    /// no touch. After LongestReading rounds the test fails instead of running forever.
    /// </summary>
    internal static void ReadUntil(PlayedGame game, Func<bool> isEnough)
    {
        for (int left = LongestReading; !isEnough(); left--)
        {
            Assert.True(left > 0, "the story goes on");
            if (game.Driver.CanTouch("Screen")) game.Driver.Tap(game.Driver.WaitForTouch("Screen"));
            game.Driver.Frames(3);
        }
    }
}
