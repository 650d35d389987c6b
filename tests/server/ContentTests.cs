using System.Net;
using kvo.api;

namespace kvo.server.tests;

public sealed class ContentTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-content-").FullName;

    [Fact]
    public async Task The_content_is_served_as_it_lies_in_its_folder()
    {
        Write("assetbundles/ver_9/android_str/ablist.json", "old");
        Write("assetbundles/ver_110/android_str/ablist.json", "new");
        Write("res/news/news.json", "{}");
        File.WriteAllText($"{m_folder}.secret", "secret");
        using var server =
            LocalServer.Start(new ServerOptions { MasterData = new SampleData(), ContentFolder = m_folder });
        using var client = new TestClient(server.Address);

        string? version =
            (await client.Ask<AssetBundleVersionResponse200>(
            new KvoAssetBundleVersionRequest("1.0.0", "play_store"))).data!.version;
        Assert.Equal("110", version);
        Assert.Equal("new",
            await (
            await client.Get($"assetbundles/ver_{version}/android_str/ablist.json")).Content.ReadAsStringAsync());
        Assert.Equal("{}", await (await client.Get("res/news/news.json")).Content.ReadAsStringAsync());

        string outside = $"{Path.GetFileName(m_folder)}.secret";
        foreach (string path in (string[])["res", "res/news/none", $"..%2f{outside}", $"res/..%2f..%2f{outside}",
            "%2fetc%2fpasswd"])
            Assert.Equal(HttpStatusCode.NotFound, (await client.Get(path)).StatusCode);
    }

    public void Dispose()
    {
        Directory.Delete(m_folder, recursive: true);
        File.Delete($"{m_folder}.secret");
    }

    void Write(string path, string text)
    {
        string file = Path.Combine(m_folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
