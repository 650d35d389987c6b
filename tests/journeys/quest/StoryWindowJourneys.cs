/*
 * Plays the windows that lie over a story: quick save, save slots, options, the gallery and the
 * question before a story is left. The tests open scenes with AdvScene.CallAdvScene and then watch
 * the ScenarioEngine, whose StartLabel tells which scene is running and whose Lines hold what has
 * been told. Taps name a visible text or an object path, and a wait for the engine's state stands
 * before the steps that depend on it. MusicOf, PeopleOf and PlaceOf turn sound and stage into
 * values that can be compared.
 */
using kvo.client;
using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.scenario;
using kvo.engine.scene;
using kvo.engine.sound;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.quest;

/// <summary>The windows over a story: kept places, options, and scenes to read again.</summary>
public sealed class StoryWindowJourneys
{
    /// <summary>
    /// The labels open the scenes and also come back as the engine's StartLabel, which is how the
    /// tests tell the two apart.
    /// </summary>
    const string First = "main-1-1", Second = "main-1-2";

    /// <summary>A scene that begins without music.</summary>
    const string Silent = "main-3-6";

    /// <summary>The place is kept in the first story and requested in the next one.</summary>
    [Fact]
    public void A_story_can_be_continued_from_a_saved_place()
    {
        using var game = new PlayedGame();
        game.GoHome();
        bool isOver = false;
        AdvScene.CallAdvScene([First, Second], then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 6);
        game.Driver.Wait(1f);
        // ToList takes a copy, because the engine's own list changes while the second story is
        // told. The people and the place are read before the save for the same reason.
        var lines = engine.Lines.ToList();
        string people = PeopleOf(engine);
        string? place = PlaceOf(engine);
        game.Driver.Tap("すぐ保存");
        game.Show("story-kept");

        // Going on to the second story first makes the load bring back another scene, and not
        // merely an earlier line of the same one.
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => engine.StartLabel == Second, "the second story begins");
        game.Driver.Wait(2f);
        game.Driver.Tap("すぐ読みこむ");
        // This wait looks only at the number of lines, six as at the save, so the label and the
        // lines themselves are compared below.
        game.Driver.WaitUntil(() => engine.Lines.Count == lines.Count, "the first story goes on");
        game.Driver.Wait(1f);
        game.Show("story-resumed");
        Assert.Equal(First, engine.StartLabel);
        Assert.Equal(lines, engine.Lines);
        Assert.Equal((people, place), (PeopleOf(engine), PlaceOf(engine)));

        // The load has to restore what comes after the scene as well: skipping the first story
        // must lead to the second again, and skipping that one must still run the callback given
        // to CallAdvScene.
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => engine.StartLabel == Second, "the second story follows again");
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => isOver, "both are over");
    }

    /// <summary>Slots and their pictures are still there after a restart.</summary>
    [Fact]
    public void A_used_save_slot_is_replaced_only_after_a_second_tap()
    {
        // Both games work in this folder, which is how the second finds the slots of the first.
        // The first one is disposed before the second starts, and the folder is deleted after
        // both.
        string folder = Directory.CreateTempSubdirectory("kvo").FullName;
        string replaced;
        using (var game = new PlayedGame(folder))
        {
            game.GoHome();
            AdvScene.CallAdvScene([First]);
            var engine = game.Driver.WaitFor<ScenarioEngine>();
            StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 2);
            game.Driver.Tap("保存");
            game.Driver.Tap("Slot6");
            // A slot shows the last line told before the save; with two lines told, that is
            // Lines[1].
            game.Driver.WaitFor(engine.Lines[1].Text);
            game.Show("story-slots");
            game.Driver.Press(Key.Escape);
            StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 5);

            game.Driver.Tap("保存");
            // The place of the slot is kept so that two taps can follow each other without a
            // search between them. The second must not count as consent: the slot still asks, and
            // after Escape it holds the save with two lines, not the five told by now.
            var slot = game.Driver.WaitForTouch("Slot6");
            game.Driver.Tap(slot);
            game.Driver.Tap(slot); // a double click
            game.Driver.WaitFor("もう一度タップで上書き");
            game.Driver.Press(Key.Escape);
            game.Driver.Tap("読みこむ");
            game.Driver.Tap("Slot1");
            // An empty slot only answers with a message. The window stays open, so Slot6 can be
            // tapped right after it.
            game.Driver.WaitFor("まだ、何も保存していません");
            game.Show("story-slot-empty");
            game.Driver.Tap("Slot6");
            // Two lines prove that the double click above has overwritten nothing; a replaced slot
            // would bring back five.
            game.Driver.WaitUntil(() => engine.Lines.Count == 2, "the kept place is told");

            StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 4);
            replaced = engine.Lines[^1].Text;
            game.Driver.Tap("保存");
            game.Driver.Tap("Slot6");
            // The pause sets the two taps apart from a double click, so this time the second one
            // confirms. The slot then shows the fourth line, which the second game expects to
            // find.
            game.Driver.Wait(0.5f);
            game.Driver.Tap("Slot6");
            game.Driver.WaitFor(replaced);
        }
        using (var game = new PlayedGame(folder))
        {
            game.GoHome();
            // Starts with the other scene, so that loading the slot means leaving a story and
            // brings up the question.
            AdvScene.CallAdvScene([Second]);
            var engine = game.Driver.WaitFor<ScenarioEngine>();
            StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 1);
            game.Driver.Tap("読みこむ");
            // The reference is held beyond the life of the window, so that the end of the test can
            // check that the texture is released.
            var picture = game.Driver.WaitFor("Slot6").GetBelow<TextureView>()!.Texture!;
            Assert.NotNull(picture);
            game.Show("story-slots-later");
            game.Driver.Tap("Slot6");
            // Remembers where the button for yes appears, and then answers no, which must leave
            // the second story running.
            var yes = game.Driver.WaitForTouch("はい");
            game.Driver.Tap("いいえ");
            Assert.Equal(Second, engine.StartLabel);
            // A double click on the slot at the place of the answer.
            game.Driver.Tap("読みこむ");
            // The first tap hits the slot that lies at this place and opens the question; the
            // second lands on the button for yes, and must not answer it. That is why another tap
            // on yes is needed below.
            game.Driver.Tap(yes);
            game.Driver.Tap(yes);
            game.Show("story-slots-question");
            game.Driver.Tap("はい");
            // Four lines belong to the save that replaced the one with two, so the count also
            // shows which of them survived the restart.
            game.Driver.WaitUntil(() => engine.StartLabel == First && engine.Lines.Count == 4,
                "the kept place is told");
            Assert.Equal(replaced, engine.Lines[^1].Text);
            Assert.False(picture.IsAlive);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_speed_and_the_volume_of_stories_can_be_changed()
    {
        using var game = new PlayedGame();
        game.GoHome();
        AdvScene.CallAdvScene([First]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        StoryJourneys.ReadUntil(game, () => engine.Lines.Count == 2);
        // Kept for comparison, so that the test asks only for a louder value and doesn't depend on
        // the volume at the start.
        float music = engine.Config.MusicVolume;
        game.Driver.Tap("オプション");
        game.Show("story-options");
        game.Driver.Tap("Writing/Fast");
        game.Driver.Tap("Reading/Slow");
        game.Driver.Tap("Music/Plus");
        Assert.True(engine.Config is { WritingSpeed: > 1f, ReadingSpeed: < 1f });
        Assert.True(engine.Config.MusicVolume > music);

        // The next story has the same settings, and the game keeps its volume.
        music = engine.Config.MusicVolume;
        // Closes the options, so that the story's own button for skipping can be tapped.
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<ScenarioEngine>() == null, "the story is over");
        // The game's volume is the default of the music player times the saved rate. The product
        // must equal the engine's value exactly, so a change in a story has to be written back to
        // that rate.
        Assert.Equal(music,
            eSoundPlayerType.Bgm.GetDefaultVolume() * eSoundPlayerType.Bgm.GetVolumeSaveData().volume_rate);
        AdvScene.CallAdvScene([Second]);
        // The first engine has gone, so the variable must be set anew before the settings are
        // compared.
        engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the next story begins");
        Assert.True(engine.Config is { WritingSpeed: > 1f, ReadingSpeed: < 1f } && engine.Config.MusicVolume == music);
    }

    [Fact]
    public void A_scene_can_be_read_again_from_the_gallery()
    {
        using var game = new PlayedGame();
        // Older galleries also contained titles, and a scene may have been removed since.
        cSaveUtl.Save(new Dictionary<string, string> { ["unit-haru-1"] = "?", ["gone"] = "?" },
            cSaveUtl.SaveKind.StoryGallery);
        game.GoHome();
        bool isOver = false;
        AdvScene.CallAdvScene([First, Second], then: () => isOver = true);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the first story begins");
        string title = engine.Book!.title;
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => engine.StartLabel == Second, "the second story begins");
        // Reading is counted from the lines that are already there, so the remembered line is the
        // fourth one told from here on.
        int before = engine.Lines.Count;
        StoryJourneys.ReadUntil(game, () => engine.Lines.Count == before + 4);
        var line = engine.Lines[^1];

        game.Driver.Tap("読みこむ");
        game.Driver.Tap("回想");
        // The whole list is compared: the saved "?" appears nowhere, and "gone" has no row. Labels
        // that are inactive don't count.
        Assert.Equal(["第1章　物干し台の船", title, "灯ともし", "七つのちょうちん", "ハル", "百、数えるあいだ"],
            game.Driver.WaitFor("Gallery/Window/List").GetAllBelow<TextLabel>(withInactive: false)
                .Select(static label => label.Text));
        game.Driver.Wait(0.5f);
        game.Show("story-gallery");
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("回想");
        game.Driver.Tap(title);
        game.Driver.WaitUntil(() => engine.StartLabel == First && engine.Lines.Count == 1, "the scene is told again");
        game.Driver.Frames(2);
        // While a scene is told again from the gallery, its place can't be saved.
        Assert.False(game.Driver.Find("Places/Save")!.Get<Button>()!.Interactable);
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => engine.StartLabel == Second && engine.Lines.Count == 4, "the story goes on");
        Assert.Equal(line, engine.Lines[^1]);
        // The end of the repeated scene returns to the interrupted line and must not run the
        // callback, which waits for the real end of the story.
        Assert.False(isOver);
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(() => isOver, "the story is over");
    }

    /// <summary>A place after a save point is kept at that save point.</summary>
    [Fact]
    public void Scenes_with_save_points_can_be_continued_only_from_those()
    {
        using var game = new PlayedGame();
        game.GoHome();
        AdvScene.CallAdvScene(["main-6-5"]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        StoryJourneys.ReadUntil(game, () => engine.Lines is [.., { Text: "……えり。" }]);
        game.Driver.Tap("保存");
        game.Driver.Tap("Slot1");
        // The slot shows the line of the save point, although the story has already gone on to the
        // word awaited above.
        game.Driver.WaitFor("のこりは、三センチ。小さな足は、まだ動かなかった。");
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("読みこむ");
        game.Driver.Tap("Slot1");
        // The pattern asks for a line without a speaker that begins as the line in the slot does,
        // so the story is told from the save point and not from where the player stopped.
        game.Driver.WaitUntil(() => engine.Lines is [.., { Speaker: "", Text: ['の', 'こ', ..] }],
            "the word begins anew");
    }

    [Fact]
    public void Leaving_a_story_for_another_one_asks_first()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The place is kept in a scene without music and loaded from one with music, so the load
        // also has to stop what is playing.
        AdvScene.CallAdvScene([Silent]);
        var engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the story begins");
        game.Driver.Tap("すぐ保存");
        game.Driver.Tap("スキップ");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<ScenarioEngine>() == null, "the story is over");

        AdvScene.CallAdvScene([First]);
        engine = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => engine.Lines.Count > 0, "the other story begins");
        // Gives the music time to start. Without the check that follows, the silence at the end
        // would prove nothing.
        game.Driver.Wait(1.5f);
        Assert.NotEmpty(MusicOf(engine));
        game.Driver.Tap("すぐ読みこむ");
        game.Driver.Tap("いいえ");
        Assert.Equal(First, engine.StartLabel);
        game.Driver.Tap("すぐ読みこむ");
        game.Driver.WaitFor("はい");
        // Sooner nobody would have read the question.
        game.Driver.Wait(LastClick.DoubleClickSeconds);
        // Enter has the effect of the button for yes here, as the kept scene follows.
        game.Driver.Press(Key.Enter);
        game.Driver.WaitUntil(() => engine.StartLabel == Silent && engine.Lines.Count > 0, "the kept place is told");
        game.Driver.Wait(1.5f);
        Assert.Empty(MusicOf(engine));
    }

    /// <summary>
    /// Only sources that loop and are playing count as music, so a sound that is played once
    /// doesn't disturb the checks.
    /// </summary>
    static IEnumerable<AudioSource> MusicOf(ScenarioEngine engine) =>
        engine.Sounds.Object.GetAllBelow<AudioSource>()
            .Where(static source => source is { Loop: true, IsPlaying: true });

    /// <summary>
    /// Keeps the order in which the stage lists its actors, so a different order makes the texts
    /// unequal too. An actor without a person would throw.
    /// </summary>
    static string PeopleOf(ScenarioEngine engine) =>
        string.Join(' ', engine.Stage.Actors.Select(static actor => actor.Person!.name));

    /// <summary>
    /// Takes the first image found below the stage. The name is null while that image has no
    /// sprite; without any image the call would throw.
    /// </summary>
    static string? PlaceOf(ScenarioEngine engine) =>
        engine.Stage.Object.GetBelow<ImageView>()!.Sprite?.Name;
}
