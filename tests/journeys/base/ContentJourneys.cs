/*
 * Breaks the download of content at several moments and checks that the game offers a way to
 * repeat it. The tests share a pattern: add a fault to the running server, wait for the message or
 * button that it causes, clear the faults and try again. Where the fault is added decides what it
 * hits, since whatever was loaded before is not affected. The last test has no fault and empties
 * the cache instead.
 */
using kvo.client;
using kvo.client.account;
using kvo.client.gacha;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys;

public sealed class ContentJourneys
{
    /// <summary>There is no reply to the first request, or the list of bundles is missing.</summary>
    [Theory]
    [InlineData("appenv/ep-conf", "タイトルへ")]
    [InlineData("assetbundles/", "もう一度")]
    public void A_start_without_a_connection_continues_when_there_is_one(string missing, string button)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        // Practically endless, so the game can't get past the fault by repeating the request on
        // its own. Only the Clear below ends it.
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = missing, Times = int.MaxValue });
        game.Driver.WaitFor(button);
        game.Driver.Wait(1f);
        // The first segment names the picture: "appenv/ep-conf" gives "trouble-appenv".
        game.Show($"trouble-{missing.Split('/')[0]}");

        game.Game.Server.Options.Faults.Clear();
        game.Driver.Tap(button);
        game.GoToTitle();
    }

    /// <param name="folder">What can't be downloaded at first: everything, or only the tabs of the home.</param>
    [Theory]
    [InlineData(""), InlineData("UI/Home")]
    public void An_interrupted_download_on_the_way_home_is_repeated(string folder)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoToTitle();
        game.Driver.Tap("Sky");
        // The list of bundles is read below, and the fault has to be in place before the agreement
        // is tapped, as that starts the download.
        game.Driver.WaitFor("同意して始める");
        // For a single folder the fault must hit one bundle. The host is cut off the front of the
        // download address, and the hash of the bundle is added, because its file name starts with
        // that.
        string path = folder == "" ? "assetbundles/" : cConstData.GetFLPath()[ClientSettings.AssetHost.Length..]
            + BundleStock.Instance.FileList!.Find(AssetPath.BundleOfFolder(folder)!)!.hash;
        game.Game.Server.Options.Faults.Add(Fault.HalfReply with { Path = path, Times = int.MaxValue });
        game.Driver.Tap("同意して始める");
        game.Driver.WaitFor("もう一度");
        game.Game.Server.Options.Faults.Clear();
        game.Driver.Tap("もう一度");
        game.Driver.WaitFor<HomeStateController>();
    }

    [Fact]
    public void A_page_that_failed_to_load_opens_at_the_next_try()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoToTitle();
        game.Driver.Tap("メニュー");
        // Added after the menu has opened, so it is only the page behind the next button that
        // fails to load.
        game.Game.Server.Options.Faults.Add(Fault.HalfReply with { Path = "assetbundles/", Times = int.MaxValue });
        game.Driver.Tap("データの引き継ぎ");
        game.Driver.WaitFor("読みこめませんでした");
        game.Show("trouble-page");
        game.Game.Server.Options.Faults.Clear();
        game.Driver.Tap("データの引き継ぎ");
        game.Driver.WaitFor<DataCooperationRequestPopup>();
    }

    [Fact]
    public void A_tab_whose_page_is_missing_says_so()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "assetbundles/", Times = int.MaxValue });
        game.Driver.Tap("ガチャ");
        game.Driver.WaitFor("読みこめませんでした");
        game.Game.Server.Options.Faults.Clear();
        // Another tab is opened in between, so that the second tap on the failed one is a real
        // change of tab and loads its page again.
        game.Driver.Tap("ホーム");
        game.Driver.Tap("ガチャ");
        game.Driver.WaitFor<cGachaStatePageNormal>();
    }

    [Fact]
    public void After_clearing_the_cache_everything_is_downloaded_again()
    {
        using var game = new PlayedGame();
        game.GoToTitle();
        // A file planted among the downloads. CreateDirectory also returns a folder that exists
        // already, so it doesn't matter whether the game has made it.
        string old = Path.Combine(
            Directory.CreateDirectory(Path.Combine(game.Game.Host.Options.DataFolder, "downloads")).FullName, "old");
        File.WriteAllText(old, "damaged");
        game.Driver.Tap("メニュー");
        game.Driver.Tap("キャッシュクリア");
        game.Driver.WaitFor("はい");
        game.Driver.Wait(1f);
        game.Show("cache-clear");
        game.Driver.Tap("はい");
        // Both messages have to be seen, first the one about deleting and then the one about
        // downloading.
        game.Driver.WaitFor("キャッシュを削除しています...");
        game.Driver.WaitFor("必要なデータをダウンロードしています...");
        // The vanished file proves that the cache was emptied, and the closed popup that the
        // download is over.
        game.Driver.WaitUntil(() => !File.Exists(old) && SceneObject.FindAnywhere<WindowPopupPage>() == null,
            "the data is there again");
        game.Driver.Tap("メニュー");
        game.EnterFromTitle();
    }
}
