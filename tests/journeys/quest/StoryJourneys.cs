using kvo.app.workshop;
using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.scenario;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.quest;

public sealed class StoryJourneys
{
    /// <summary>In frames, or taps.</summary>
    const int LongestReading = 20_000;

    const string First = "main-1-1", Second = "main-1-2";

    [Fact]
    public void A_reader_taps_through_a_story_and_the_home_is_as_it_was()
    {
        using var game = new PlayedGame();
        game.GoHome();
        int music = SoundManager.Instance.GetCurrentBgm();
        var receivers = SceneObject.FindAllAnywhere<TouchReceiver>()
            .Select(static receiver => (receiver, receiver.Enabled)).ToList();

        bool isOver = false;
        AdvScene.CallAdvScene([First], then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        ReadUntil(game, () => engine.Lines.Count == 2);
        game.Driver.Wait(1.5f);
        Assert.Equal("ハル", engine.Lines[^1].Speaker);
        Assert.Equal(["haru", "suzu"], engine.Stage.Actors.Select(static actor => actor.Person!.name));
        Assert.NotEqual(music, SoundManager.Instance.GetCurrentBgm());
        game.Show("story");

        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor("Backlog/Window/Close");
        game.Show("story-log");
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("消す");
        game.Driver.Wait(0.5f);
        Assert.False(game.Driver.CanTouch("ログ"));
        game.Driver.Tap("Screen");
        Assert.Equal(2, engine.Lines.Count);

        ReadUntil(game, () => isOver);
        game.Driver.Wait(1f);
        Assert.Equal(music, SoundManager.Instance.GetCurrentBgm());
        Assert.All(receivers, static entry => Assert.Equal(entry.Enabled, entry.receiver.Enabled));
        game.Driver.Tap("クエスト");
        game.Driver.WaitFor("メイン");
    }

    [Fact]
    public void Stories_follow_each_other_by_themselves_and_one_at_a_time()
    {
        using var game = new PlayedGame();
        game.GoHome();
        List<string> ends = [];
        AdvScene.CallAdvScene([First, Second], then: () => ends.Add("both"));
        AdvScene.CallAdvScene([], then: () => ends.Add("none"));
        AdvScene.CallAdvScene([Second], then: () => ends.Add("second"));
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.Tap("オート");
        game.Driver.Wait(10f);
        Assert.True(engine.Lines.Count > 2);

        // Skipping ends with the story.
        game.Driver.Tap("スキップ");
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

    /// <summary>The game's log would tell a figure, a voice, a place or a sound that is missing.</summary>
    [Fact]
    public void Every_story_of_the_game_is_told_to_its_end()
    {
        string[] script = [.. Directory.GetFiles(Path.Combine(SourceFolder.Content, "game", "stories"))
            .Order(StringComparer.Ordinal).SelectMany(File.ReadLines)];
        string[] scenes = [.. script.Where(static line => line.StartsWith("== ", StringComparison.Ordinal))
            .Select(static line => line.Split(' ')[1])];
        using var game = new PlayedGame();
        game.GoHome();

        bool isOver = false;
        AdvScene.CallAdvScene(scenes, then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        for (int left = LongestReading; !isOver && left > 0; left--)
        {
            engine.Config.IsSkip = true;
            game.Driver.Frames(1);
        }

        Assert.True(isOver, $"the story {engine.StartLabel} goes on");
        Assert.True(scenes.Length > 70);
        Assert.Equal(script.Count(static line => line.Length > 0 && line[0] is not ('#' or '=' or '@')),
            engine.Lines.Count);
    }

    static void ReadUntil(PlayedGame game, Func<bool> isEnough)
    {
        for (int left = LongestReading; !isEnough(); left--)
        {
            Assert.True(left > 0, "the story goes on");
            if (game.Driver.CanTouch("Screen")) game.Driver.Tap("Screen");
            game.Driver.Frames(3);
        }
    }
}
