/*
 * Drives the SceneChanger through moves, through scenes put above others and taken away again, and
 * through failures of both. The constructor goes to the title and swaps the source of scenes, so
 * that the Scenario scene is made from a small template with a NotingScene. That scene writes its
 * steps into the static Notes. The tests start a change, let the driver run until it is over, and
 * then compare Notes, the present scene and the parent of windows.
 */
using System.Collections;
using kvo.client.account;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.scene;
using kvo.engine.templates;
using kvo.engine.ui;

namespace kvo.journeys.ui;

public sealed class ScenesJourney : IDisposable, ITemplateAssets
{
    const string Broken = "broken";

    /// <summary>
    /// Static because the template reader creates the scene from its type name, so no test can hand
    /// it a list. The constructor empties it, as xUnit makes a new instance for each test.
    /// </summary>
    static readonly List<string> Notes = [];

    /// <summary>Replaces a story: a scene that can be put above any other.</summary>
    sealed class NotingScene : BaseScene
    {
        public override ePreloadType PreloadType => ePreloadType.DontNeed;

        protected override IEnumerator ActStart()
        {
            Notes.Add("start");
            yield return null;
        }

        protected override IEnumerator ActBootAction(string actionName)
        {
            yield return null;
            Notes.Add(actionName);
            // Thrown after the first pause and after the note, so the start fails while it is
            // already under way.
            if (actionName == Broken) throw new InvalidOperationException("broken on purpose");
        }

        protected override IEnumerator ActLateStart()
        {
            yield return null;
            Notes.Add("late start");
        }

        protected override void ActUpdate()
        {
            // Noted only once, so that the list doesn't depend on how many frames have passed.
            // PutStory waits for this note.
            if (!Notes.Contains("frame")) Notes.Add("frame");
        }

        protected override void ActClose() => Notes.Add("close");
    }

    readonly PlayedGame m_game = new();

    public ScenesJourney()
    {
        Notes.Clear();
        m_game.GoToTitle();
        var scenes = m_game.Game.Host.Scenes;
        var source = scenes.Source;
        // One object with one component, whose name is looked up among the types of this assembly.
        var story = TemplateReader.Read("test", "Story world 0,0,0\n  + NotingScene",
            new ComponentTypes(typeof(NotingScene).Assembly), this);
        // Only the name of the Scenario scene leads to the template. The title, the home and all
        // others still come from the source that was there before.
        scenes.Source = name => name == SceneType.Scenario.GetSceneName() ? [story] : source(name);
    }

    static SceneChanger Scenes => SceneChanger.Instance;

    [Fact]
    public void A_change_of_scenes_during_another_one_is_refused()
    {
        m_game.ExpectsTrouble = true;
        var before = Scenes.GetNowScene();
        Scenes.MoveScene(SceneType.Title);
        // A few frames bring the first move under way, so that the second call falls into it.
        m_game.Driver.Frames(3);
        Scenes.MoveScene(SceneType.Home);
        FinishMove();

        // The test begins in the title, so the type only shows that the home was not opened. That
        // the first move did happen is seen from the old scene, which must be gone.
        Assert.IsType<TitleScene>(Scenes.GetNowScene());
        Assert.False(before.IsAlive);
    }

    [Fact]
    public void A_scene_above_another_one_leaves_that_unchanged()
    {
        var title = Scenes.GetNowScene();
        PutStory("first", "second");
        var story = Scenes.GetNowScene();
        Assert.Equal(["start", "first", "second", "late start", "frame"], Notes);
        Assert.Equal(1600, story.GetUICanvas(UICanvasType.Main).Parent!.Get<Canvas>()!.Order);

        Scenes.SetTakeFinishFunction(() => Notes.Add("taken"));
        Scenes.TakeScene();
        m_game.Driver.WaitUntil(() => !story.IsAlive, "the story has gone");
        m_game.Driver.Frames(2);
        // The last two notes show the order: the scene closes first, and the function for its end
        // runs after that.
        Assert.Equal(["close", "taken"], Notes[^2..]);
        Assert.Same(title, Scenes.GetNowScene());
        Assert.Same(title.GetUICanvas(UICanvasType.Main),
            WindowPageManager.Instance.GetWindowParent(WindowPageController.ParentType.Main));

        // Actions for the end of that scene must not run after the next one.
        Notes.Clear();
        PutStory();
        story = Scenes.GetNowScene();
        Scenes.TakeScene();
        m_game.Driver.WaitUntil(() => !story.IsAlive, "the second story has gone");
        m_game.Driver.Frames(2);
        // A function that was kept from the first story would have added another "taken" behind
        // this "close" during the two frames.
        Assert.Equal("close", Notes[^1]);
    }

    /// <summary>After a lost connection, the title has to be reachable from everywhere.</summary>
    [Fact]
    public void Going_to_the_title_also_closes_a_scene_above_and_ends_the_music()
    {
        PutStory();
        Scenes.MoveScene(SceneType.Title);
        FinishMove();

        Assert.Equal("close", Notes[^1]);
        Assert.True(Scenes.GetNowScene() is TitleScene { IsAlive: true });
        Assert.Equal(-1, SoundManager.Instance.GetCurrentBgm());
    }

    /// <summary>Otherwise it would lie above the game and keep all touches.</summary>
    [Fact]
    public void A_scene_above_that_fails_to_start_is_taken_away()
    {
        m_game.ExpectsTrouble = true;
        var title = Scenes.GetNowScene();
        Scenes.PutScene(SceneType.Scenario, Broken);
        // PutStory would wait for a first frame, but this story breaks during its boot action, so
        // the sign to wait for is its closing.
        m_game.Driver.WaitUntil(static () => Notes.Contains("close"), "the story has closed");
        m_game.Driver.Frames(5);

        Assert.Same(title, Scenes.GetNowScene());
        Assert.Null(SceneObject.FindAnywhere<NotingScene>());
        Assert.Same(title.GetUICanvas(UICanvasType.Main),
            WindowPageManager.Instance.GetWindowParent(WindowPageController.ParentType.Main));
    }

    [Fact]
    public void A_page_that_has_loaded_after_its_scene_ended_does_not_open()
    {
        bool isMade = false;
        WindowPageManager.Instance.CreateWindowAsync<WindowFAQPage>("UI/Menu/Menu_FAQ.prefab", _ => isMade = true,
            ignoreIfStateChanged: true);
        // No frame has run since the page was requested, so the scene ends before the page can
        // arrive in a later one.
        Scenes.GetNowScene().Object.Destroy();
        m_game.Driver.Frames(10);
        Assert.False(isMade);
    }

    [Fact]
    public void After_a_scene_has_failed_to_load_the_title_can_be_reached()
    {
        m_game.ExpectsTrouble = true;
        Scenes.MoveScene(SceneType.None);
        FinishMove();
        // A cover that stayed up after the failed move would hide the game. The move to the title
        // then shows that the changer accepts calls again.
        Assert.False(CanvasCoverManager.Instance.IsAnyCoverCalled);

        Scenes.MoveScene(SceneType.Title);
        FinishMove();
        Assert.True(Scenes.GetNowScene().IsAlive);
    }

    /// <summary>
    /// Notes must not contain "frame" when this is called, or the wait ends before the new story
    /// runs. That is why a test with a second story clears the list first.
    /// </summary>
    void PutStory(params string[] bootActions)
    {
        Scenes.PutScene(SceneType.Scenario, bootActions);
        m_game.Driver.WaitUntil(static () => Notes.Contains("frame"), "the story runs");
    }

    /// <summary>
    /// Says only that no change is running any more. A move that failed ends here as well, so the
    /// tests check the resulting scene themselves.
    /// </summary>
    void FinishMove() => m_game.Driver.WaitUntil(static () => !Scenes.IsChanging, "the change of scenes is over");

    /// <summary>
    /// The template of the story refers to no assets and no other templates, so both lookups can
    /// answer null.
    /// </summary>
    object? ITemplateAssets.FindAsset(Type type, string path) => null;
    SceneObject? ITemplateAssets.FindTemplate(string path) => null;

    public void Dispose() => m_game.Dispose();
}
