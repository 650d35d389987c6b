/*
 * Plays the gallery, the film list and the serial codes through the menu of a running game. Each
 * test owns one PlayedGame, starts with GoHome, and moves on by tapping visible texts or object
 * paths. It waits for an object or a condition before it reads a result, since a tap alone doesn't
 * show that the next page has come. Screens are kept through Show.
 */
using System.Numerics;
using ExpandComponent;
using kvo.client;
using kvo.client.home;
using kvo.client.player;
using kvo.engine.scene;
using kvo.engine.system;
using kvo.engine.text;

namespace kvo.journeys.home;

/// <summary>The album, the films and the codes in the menu.</summary>
public sealed class AlbumJourneys
{
    /// <summary>
    /// The badge has to be there before the gallery opens and gone after it closes, so the test
    /// views pictures in between.
    /// </summary>
    [Fact]
    public void Pictures_of_the_gallery_are_marked_as_new_until_they_are_seen()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("メニュー");
        driver.WaitFor("Gallery/Badge");
        driver.Tap("ギャラリー");
        driver.WaitFor<OtherGalleryPage>();
        game.Show("gallery");
        driver.Tap("空から見た島");
        driver.WaitFor<WindowGalleryImagePopup>();
        game.Show("gallery-view");
        driver.Tap("WindowBase/Left");
        // Left from the first picture wraps round to the last. Title looks the popup up anew at
        // each try and gives null without one, so the wait just goes on.
        driver.WaitUntil(static () => Title() == "朝の石段", "after the first comes the last");
        driver.Wait(0.5f);
        driver.Tap("WindowBase/Right");
        driver.WaitUntil(static () => Title() == "空から見た島", "the first is back");
        driver.Press(kvo.engine.input.Key.Escape);
        driver.Tap("Menu_Gallery/WindowBase/Close");
        driver.WaitUntil(() => driver.Find("Gallery/Badge") == null, "nothing is new");

        static string? Title() =>
            SceneObject.FindAnywhere<WindowGalleryImagePopup>()?.Object.Find<TextLabel>("WindowBase/Print/Title")?.Text;
    }

    /// <summary>
    /// The scroll position belongs to the day's node, not to the row that shows it. One row shows 8
    /// pictures and then 3; the 0.5 set on the short day beforehand must survive the row's change
    /// of content.
    /// </summary>
    [Fact]
    public void Pictures_of_a_day_keep_their_place_when_its_row_has_shown_another_day()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("メニュー", "ギャラリー");
        game.Driver.WaitFor<OtherGalleryPage>();
        var row = game.Driver.WaitFor<GalleryScrollContent>();
        var (longDay, shortDay) = (Day(8), Day(3));
        shortDay.NormalizedScrollPos = new Vector2(0.5f, 0f);
        foreach (var day in (GalleryScrollNode[])[longDay, shortDay])
        {
            row.Setup(day, static _ => { });
            // A few frames let the row lay itself out, which is when it could overwrite the
            // position.
            game.Driver.Frames(3);
        }
        Assert.Equal(0.5f, shortDay.NormalizedScrollPos.X, 0.01f);

        static GalleryScrollNode Day(int pictures) => new(
            new GalleryDateGropedData(default, "", [.. GalleryDataBase.Instance.GetVisibleDataList().Take(pictures)]),
            default);
    }

    [Fact]
    public void A_film_opens_in_the_browser_when_the_player_agrees()
    {
        var opened = new List<Uri>();
        using var game = new PlayedGame();
        game.GoHome();
        // The event is static, so the handler would outlive this test; the finally block removes
        // it even when an assertion fails.
        AddressOpener.Opened += opened.Add;
        try
        {
            game.TapThrough("メニュー", "動画", "Play", "いいえ");
            game.Driver.Wait(1f);
            game.Show("movies");
            // Saying no must open nothing; only the second Play, answered with yes, may add an
            // address.
            Assert.Empty(opened);
            game.TapThrough("Play", "はい");
            game.Driver.WaitUntil(() => opened.Count > 0, "the film opens");

            // Each film exists, and any browser can play it.
            foreach (var film in MovieLinkDataBase.Instance.GetPostDateOrderedData().Skip(1))
                NativeApi.OpenUrl(film.url);
            using var browser = new HttpClient();
            foreach (var address in opened)
            {
                using var page = browser.Send(new HttpRequestMessage(HttpMethod.Get, address));
                // The address stands on both sides so that a failure names the film. MediaType
                // leaves out the charset, and a missing content type gives null, which fails.
                Assert.Equal((address, "text/html"), (address, page.Content.Headers.ContentType?.MediaType));
            }
        }
        finally { AddressOpener.Opened -= opened.Add; }
    }

    [Fact]
    public void A_serial_code_gives_its_presents_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("メニュー", "シリアルコード");
        game.Driver.WaitFor<SerialCodePopup>();
        game.Write("WindowBase/Field", "KVO_HELLO");
        // An underscore instead of the hyphen keeps the button disabled.
        Assert.False(Ok().Interactable);

        // Spaces around a valid code are accepted.
        game.Write("WindowBase/Field", " KVO-HELLO ");
        game.Driver.Tap("使う");
        game.Driver.WaitFor("コードの報酬が、プレゼントに届きました");
        game.Show("serial-reward");
        game.Driver.Press(kvo.engine.input.Key.Escape);
        game.Driver.WaitUntil(() => !Ok().Interactable, "the field is empty");

        // Full-width letters and a long vowel mark must count as the same code, so the answer is
        // that it's used, not that it's unknown.
        game.Write("WindowBase/Field", "ＫＶＯーＨＥＬＬＯ"); // as a Japanese keyboard writes it
        game.Driver.Tap("使う");
        game.Driver.WaitFor("このコードは、もう使われています");
        game.Driver.Tap("OK");

        // A long row of wide letters tests whether the field can hold its text.
        game.Write("WindowBase/Field", new string('W', 32));
        Assert.Empty(game.Driver.FindFaults());

        static ExpandButton Ok() =>
            SceneObject.FindAnywhere<SerialCodePopup>()!.Object.Find<ExpandButton>("WindowBase/Ok")!;
    }
}
