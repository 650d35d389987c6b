/*
 * Checks what the server makes of its content folder: the version of the bundles, the files it
 * hands out and the dates it works out for news. Each test writes its files into a temporary
 * folder, starts a server on it and asks through a TestClient. The test framework makes a new
 * instance for each case, so no folder is shared, and Dispose removes it afterwards.
 */
using System.Net;
using System.Text.Json.Nodes;
using kvo.api;

namespace kvo.server.tests;

public sealed class ContentTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-content-").FullName;

    [Fact]
    public async Task The_server_serves_the_files_of_the_content_folder_and_no_others()
    {
        // Versions have to be compared as numbers: as text, 9 would come after 110.
        Write("assetbundles/ver_9/android_str/ablist.json", "old");
        Write("assetbundles/ver_110/android_str/ablist.json", "new");
        // The file lies beside the folder and its path begins with the folder's path, so comparing
        // only the beginnings of paths would let it through.
        File.WriteAllText($"{m_folder}.secret", "secret");
        using var server =
            LocalServer.Start(new ServerOptions { MasterData = new SampleData(), ContentFolder = m_folder });
        using var client = new TestClient(server.Address);

        string? version =
            (await client.Ask<AssetBundleVersionResponse200>(
                new KvoAssetBundleVersionRequest("1.0.0", "play_store"))).data!.version;
        Assert.Equal("110", version);
        var list = await client.Get($"assetbundles/ver_{version}/android_str/ablist.json");
        Assert.Equal("new", await list.Content.ReadAsStringAsync());

        string outside = $"{Path.GetFileName(m_folder)}.secret";
        // The first two paths don't exist in the folder, the others lead out of it with encoded
        // slashes.
        foreach (string path in (string[])["res", "res/news/none", $"..%2f{outside}", $"res/..%2f..%2f{outside}",
            "%2fetc%2fpasswd"])
            Assert.Equal(HttpStatusCode.NotFound, (await client.Get(path)).StatusCode);
    }

    [Fact]
    public async Task The_dates_of_news_are_counted_back_from_the_day_on_which_the_first_player_began()
    {
        Write("res/news/news.json", """{"newsList":[{"id":"2","daysAgo":0},{"id":"1","daysAgo":3,"title":"灯"}]}""");
        var clock = new TestClock();
        using var server = LocalServer.Start(
            new ServerOptions { MasterData = new SampleData(), ContentFolder = m_folder, Clock = clock });
        using var client = new TestClient(server.Address);

        // A day begins at five in the morning, so three days before this one is 28 April.
        clock.Set("2026-05-02 04:59:00"); // still the first of May
        await Check();
        // Before the login the dates follow the current day. The login fixes them, so twenty days
        // later they are the same.
        await client.LogIn();
        clock.Pass(TimeSpan.FromDays(20));
        await Check();

        async Task Check()
        {
            var news = JsonNode.Parse(await (await client.Get("res/news/news.json")).Content.ReadAsStringAsync())!;
            Assert.Equal(["2026-05-01T05:00:00+09:00", "2026-04-28T05:00:00+09:00"],
                news["newsList"]!.AsArray().Select(entry => $"{entry!["postedAt"]}"));
            Assert.Equal("灯", $"{news["newsList"]![1]!["title"]}");
        }
    }

    /// <summary>
    /// The festival returns every month. Its opening at five o'clock counts as part of it, its
    /// closing doesn't, and the date of the opening is appended to the id.
    /// </summary>
    [Theory]
    [InlineData("2026-05-05 04:59:00", "")]
    [InlineData("2026-05-05 05:00:00", "9-20260505 2026-05-05T05:00:00+09:00")]
    [InlineData("2026-05-14 12:00:00", "9-20260505 2026-05-05T05:00:00+09:00")]
    [InlineData("2026-05-15 05:00:00", "")]
    [InlineData("2026-06-06 12:00:00", "9-20260605 2026-06-05T05:00:00+09:00")]
    public async Task News_of_a_festival_are_shown_only_during_the_festival(string now, string expected)
    {
        Write("res/news/news.json", """{"newsList":[{"id":"9","opens":"*/*/05","closes":"*/*/15"}]}""");
        var clock = new TestClock();
        using var server = LocalServer.Start(
            new ServerOptions { MasterData = new SampleData(), ContentFolder = m_folder, Clock = clock });
        using var client = new TestClient(server.Address);

        clock.Set(now);
        var news = JsonNode.Parse(await (await client.Get("res/news/news.json")).Content.ReadAsStringAsync())!;
        Assert.Equal(expected,
            string.Join(", ", news["newsList"]!.AsArray().Select(entry => $"{entry!["id"]} {entry["postedAt"]}")));
    }

    public void Dispose()
    {
        Directory.Delete(m_folder, recursive: true);
        // Deleting a file that doesn't exist is no error, so this suits the tests without a secret
        // too.
        File.Delete($"{m_folder}.secret");
    }

    void Write(string path, string text)
    {
        string file = Path.Combine(m_folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
