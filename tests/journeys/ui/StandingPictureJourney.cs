/*
 * Checks which figure a StandingPicture shows when it is told to load, replace or remove figures
 * while an earlier call is still at work. Setup chooses a figure, CreateCharacter requests it and
 * reports to its callback, and DestroyObject removes it some frames later. The tests therefore let
 * the driver run between calls, and judge by the callbacks and by the figures that Figures finds
 * below the picture. Some work on a copy of the home's picture, the others on a picture that a
 * page shows.
 */
using kvo.client;
using kvo.client.friends;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class StandingPictureJourney
{
    /// <summary>
    /// Serves both as a resource and as a voice for which nothing is expected to be found.
    /// </summary>
    const int Nobody = 9999;

    [Fact]
    public void A_new_standing_picture_replaces_the_last_one()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        var driver = game.Driver;
        game.GoHome();
        var home = SceneObject.FindAnywhere<StandingPicture>()!;
        int resourceId = home.ResourceId;
        var picture = home.Object.Copy(home.Object.Parent).Get<StandingPicture>()!;
        // Figures that came along with the copy would be counted by the checks below.
        foreach (var old in Figures(picture)) old.Object.Destroy();

        var made = new List<GeneralDrawObject?>();
        picture.Setup(resourceId, CharacterType.DrawIllust.Normal, 7);
        GeneralDrawObject? latest = null;
        // Both calls come without a frame between them. Each has to answer its callback, but only
        // the figure of the second may remain.
        picture.CreateCharacter(callBack: made.Add);
        picture.CreateCharacter(callBack: figure => made.Add(latest = figure));
        // The latest one comes first if the picture has been loaded between the two calls.
        driver.WaitUntil(() => made.Count == 2, "both figures have come");
        var figure = (SkeletonDrawObject)Assert.Single(Figures(picture));
        // Compares three things at once: the figure is the one from the second call, it has the
        // order 7 given to Setup, and it plays its first motion.
        Assert.Equal((latest, 7, "Emt1_Nor"), (figure, figure.GetOrderInLayer(), Motion(figure)));

        // Each line has a matching face.
        var emote = GameDataFactory.Instance.GetEmoteData(
            resourceId).data.First(static entry => entry.emote != StandingPicture.DefaultAnimationName);
        picture.ChangeNextAnimation(emote.voice_id);
        Assert.Equal(emote.emote, Motion(figure));
        // A voice without an entry brings back the motion the figure began with, instead of
        // keeping the face of the line before.
        picture.ChangeNextAnimation(Nobody);
        Assert.Equal("Emt1_Nor", Motion(figure));

        // A figure that can't be found still answers its callback, with null as the third entry,
        // and the one already standing there stays alive.
        picture.Setup(Nobody, CharacterType.DrawIllust.Normal, 7);
        picture.CreateCharacter(callBack: made.Add);
        driver.WaitUntil(() => made.Count == 3, "nobody has come");
        Assert.Null(made[2]);
        Assert.True(figure.IsAlive);

        int ends = 0;
        // The removal takes time: three frames later the figure still lives and the callback
        // hasn't run.
        picture.DestroyObject(() => ends++);
        driver.Frames(3);
        Assert.Equal((0, true), (ends, figure.IsAlive));
        // This second call falls into the first removal. Seven frames later the figure is gone,
        // but only one of the two callbacks has run, so the count is 1 and not 2.
        picture.DestroyObject(() => ends++);
        driver.Frames(7);
        Assert.Equal((1, false), (ends, figure.IsAlive));
        // With no figure left there is nothing to wait for, so the callback runs within the call
        // and the count rises to 2.
        picture.DestroyObject(() => ends++);
        Assert.Equal(2, ends);

        picture.Setup(resourceId, CharacterType.DrawIllust.Normal, 7);
        picture.CreateCharacter(callBack: made.Add);
        driver.WaitUntil(() => made.Count == 4, "the figure is back");
        // On an inactive picture the removal doesn't wait for frames: figure and callback are
        // checked right after the call. The figure is the fourth entry, after the two of the
        // beginning and the null.
        picture.Object.IsActive = false;
        picture.DestroyObject(() => ends++);
        Assert.Equal((3, false), (ends, made[3]!.IsAlive));
    }

    /// <summary>A figure that is loaded already appears at once, and others later.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_figure_that_was_chosen_last_stays_whichever_loads_first(bool isRemoved)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        var home = SceneObject.FindAnywhere<StandingPicture>()!;
        var picture = home.Object.Copy(home.Object.Parent).Get<StandingPicture>()!;
        foreach (var old in Figures(picture)) old.Object.Destroy();
        // Needs a resource other than the one at home, since that one is loaded on purpose below
        // and must overtake this one.
        int newcomer = GameDataFactory.Instance.UnitCards.Last(card => card.resource != home.ResourceId).resource;
        var loaded = GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(
            cCharacterResourcePath.GetPosePath(home.ResourceId, (int)CharacterType.DrawIllust.Normal))!;
        game.Driver.WaitUntil(() => loaded.IsDone, "the known figure has loaded");

        var made = new List<(string Name, GeneralDrawObject? Figure)>();
        picture.Setup(newcomer, CharacterType.DrawIllust.Normal, 7);
        picture.CreateCharacter(callBack: figure => made.Add(("new", figure)));
        // Either call comes in the same frame as the request, while the new figure is still on its
        // way.
        if (isRemoved) picture.DestroyObject();
        else
        {
            picture.Setup(home.ResourceId, CharacterType.DrawIllust.Normal, 7);
            picture.CreateCharacter(callBack: figure => made.Add(("known", figure)));
        }
        game.Driver.WaitUntil(() => made.Exists(static one => one.Name == "new"), "the new unit's figure has loaded");
        game.Driver.Frames(2);

        // In both cases the new figure's callback is the last one and gets null, because the
        // figure is no longer wanted. If another was chosen, that one has answered first and is
        // the only one standing there.
        Assert.Equal("new", made[^1].Name);
        Assert.Null(made[^1].Figure);
        if (isRemoved) Assert.Empty(Figures(picture));
        else Assert.Same(made[0].Figure, Assert.Single(Figures(picture)));
    }

    [Theory, InlineData("removed again"), InlineData("replaced"), InlineData("hidden")]
    public void Nobody_waits_for_ever_for_a_figure_to_go(string what)
    {
        using var game = new PlayedGame();
        game.GoHome();
        var picture = SceneObject.FindAnywhere<StandingPicture>()!;
        game.Driver.WaitUntil(() => Figures(picture).Count == 1, "somebody stands there");
        // The cover manager runs the wait, not the picture, because one of the cases deactivates
        // the picture.
        var wait = CanvasCoverManager.Instance.StartRoutine(picture.DestroyObjectAsync())!;
        game.Driver.Frames(2);
        // The wait must still be running here, or the removal would be over before anything could
        // disturb it.
        Assert.True(wait.IsRunning);
        if (what == "removed again") picture.DestroyObject(static () => { });
        else if (what == "replaced") picture.CreateCharacter();
        else picture.Object.IsActive = false;

        game.Driver.WaitUntil(() => wait.IsDone, "the wait is over");
    }

    [Fact]
    public void A_figure_that_was_removed_doesnt_come_back_with_its_page()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var picture = SceneObject.FindAnywhere<StandingPicture>()!;
        game.Driver.WaitUntil(() => Figures(picture).Count == 1, "somebody stands there");
        picture.DestroyObject();
        // Two frames are fewer than the removal needs to finish, so the picture is hidden in the
        // middle of it.
        game.Driver.Frames(2);
        picture.Object.IsActive = false;
        game.Driver.Frames(2);
        picture.Object.IsActive = true;
        Assert.Empty(Figures(picture));
    }

    [Fact]
    public void A_chosen_unit_still_stands_there_when_the_player_comes_back_from_its_details()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("フレンド", "プロフィール", "お出迎えを変える");
        var page = game.Driver.WaitFor<HomeStandUnitViewPageIndividual>();
        var picture = page.Object.GetBelow<StandingPicture>()!;
        game.Driver.WaitUntil(() => Figures(picture).Count == 1, "somebody stands there");
        var figure = Figures(picture)[0];
        game.Driver.Tap("くわしく見る");
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        // It must be the same object as before, not a new figure of the same unit.
        Assert.Same(figure, Assert.Single(Figures(picture)));
    }

    /// <summary>
    /// Searches anew on each call, so the result follows what is below the picture at that moment.
    /// </summary>
    static List<SkeletonDrawObject> Figures(StandingPicture picture) =>
        picture.Object.GetAllBelow<SkeletonDrawObject>();

    /// <summary>
    /// Null if no motion is set. The figure must have a skeleton animation, or this throws.
    /// </summary>
    static string? Motion(SkeletonDrawObject figure) => figure.GetSkeletonAnimation()!.Current?.Name;
}
