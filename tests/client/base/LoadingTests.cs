/*
 * Loads bundled text files through GeneralResourceLoader from an asset host that can fail, answer
 * slowly or hold damaged files. A test adds files to the host, calls Load, which runs frames until
 * the loader is idle, and compares the texts, the downloads and the bundles in memory. Downloads
 * are counted from the log lines that Keep collects, so the counts depend on the wording of these
 * lines. The first load also requests the list of files, and a changed host is noticed only after
 * BundleStock.ClearFileList.
 */
using kvo.client.tests.ui;
using kvo.engine.web;
using kvo.server.hosting;

namespace kvo.client.tests;

public sealed class LoadingTests : UiTest
{
    readonly AssetHost m_host = new();
    readonly List<string> m_log = [];

    /// <summary>
    /// Keep is the first handler that this class adds, so m_log already holds a line when a handler
    /// added later by a test looks at it.
    /// </summary>
    public LoadingTests() => Log.Written += Keep;

    public override void Dispose()
    {
        // One test switches this static flag off and may fail before it is on again.
        WebRequest.HoldsTime = true;
        // Log.Written is static and would otherwise go on feeding this instance during later
        // tests.
        Log.Written -= Keep;
        base.Dispose();
        m_host.Dispose();
    }

    void Keep(LogLevel level, string text) => m_log.Add(text);

    /// <summary>
    /// The query runs anew at each use, so it covers the lines logged up to that moment.
    /// </summary>
    IEnumerable<string> Downloads =>
        m_log.Where(static line => line.StartsWith("Download from", StringComparison.Ordinal));

    /// <summary>Loads assets and returns the results of the callbacks, in order.</summary>
    List<string> Load(params string[] paths) => Load(paths, static () => { });

    /// <summary>
    /// Calls meanwhile after all loads were requested but before the first frame, which lets a test
    /// disturb loads that are under way. A missing asset adds "none". Results come in the order in
    /// which the loads finish, not in that of the paths.
    /// </summary>
    List<string> Load(string[] paths, Action meanwhile)
    {
        var results = new List<string>();
        foreach (var path in paths)
            GeneralResourceLoader.Instance.LoadAssetAsync<TextAsset>(path,
                asset => results.Add(asset?.Text ?? "none"));
        meanwhile();
        // The limit turns a load that never ends into a failed assertion instead of an endless
        // loop.
        for (int i = 0; i < 2000 && GeneralResourceLoader.Instance.IsLoading; i++) Host.Frame();
        Assert.False(GeneralResourceLoader.Instance.IsLoading);
        return results;
    }

    /// <summary>
    /// Top folder and last folder choose the bundle, regardless of case, and the file name chooses
    /// the file in it. So ui/game/b.txt finds UI/Deep/Game/b.txt, while c.txt is in no folder of
    /// the bundle and gives "none".
    /// </summary>
    [Fact]
    public void The_files_of_a_bundle_need_one_download()
    {
        var file = m_host.Add(["UI/Game/a.txt", "UI/Deep/Game/b.txt"]);
        Assert.EndsWith("409c0c5da77830d008e1b5dea7121608.bytes", file);
        // Texts are decoded at the same time, so their order may vary.
        Assert.Equal(["none", "text of UI/Deep/Game/b.txt", "text of UI/Game/a.txt"],
            Load("UI/Game/a.txt", "ui/game/b.txt", "UI/Game/c.txt").Order(StringComparer.Ordinal));
        Assert.Single(Downloads);
        Assert.Contains("UI/Game/c.txt is not found.", Complaints);
    }

    /// <summary>
    /// A new scene unloads all bundles, while a page that is closing at the same time still needs its sound.
    /// </summary>
    [Fact]
    public void A_bundle_that_is_unloaded_while_its_files_are_read_is_loaded_again()
    {
        // All 300 files are in one bundle, which the first load brings into memory. The unload
        // then comes before the first frame of the 300 loads, so many of them are still open.
        string[] paths = [.. Enumerable.Range(0, 300).Select(static i => $"UI/Game/{i}.txt")];
        m_host.Add(paths);
        Load(paths[0]);
        var texts = Load(paths,
            () => AssetBundleLoadExecuter.UnloadAssetBundle(paths[0], unloadAllLoadedObjects: false));
        Assert.Equal(300, texts.Count);
        Assert.DoesNotContain("none", texts);
    }

    [Fact]
    public void A_bundle_that_is_unloaded_while_those_that_it_needs_are_downloaded_is_loaded_again()
    {
        // The second argument names a file whose bundle the new one needs, so loading a.txt causes
        // two downloads.
        m_host.Add(["UI/Game/a.txt"], "UI/Other/b.txt");
        m_host.Add(["UI/Other/b.txt"]);
        bool isUnloaded = false;
        Log.Written += UnloadOnce;
        try { Assert.Equal(["text of UI/Game/a.txt"], Load("UI/Game/a.txt")); }
        finally { Log.Written -= UnloadOnce; }
        Assert.True(isUnloaded);

        void UnloadOnce(LogLevel level, string text)
        {
            // Runs for each log line. The second download line is the moment at which the needed
            // bundle is being fetched.
            if (isUnloaded || Downloads.Count() < 2) return;

            // Set before the unload, so that a line logged by the unload itself can't start
            // another one.
            isUnloaded = true;
            AssetBundleLoadExecuter.UnloadAssetBundle("UI/Game/a.txt", unloadAllLoadedObjects: false);
        }
    }

    [Fact]
    public void What_a_bundle_needs_is_loaded_again_after_somebody_else_has_unloaded_it()
    {
        m_host.Add(["UI/Game/a.txt"], "UI/Other/b.txt");
        m_host.Add(["UI/Other/b.txt"]);
        Load("UI/Game/a.txt");
        AssetBundleLoadExecuter.UnloadAssetBundle("UI/Other/b.txt", unloadAllLoadedObjects: false);
        // Only the bundle of a.txt is left. The next load has to notice that its partner is gone,
        // although the bundle itself is still in memory.
        Assert.Single(Host.Assets.Bundles);
        Load("UI/Game/a.txt");
        Assert.Equal(2, Host.Assets.Bundles.Count);
    }

    [Fact]
    public void At_most_nine_downloads_run_at_the_same_time()
    {
        // Each path has its own last folder, so the 12 files make 12 bundles.
        string[] paths = [.. Enumerable.Range(0, 12).Select(static i => $"Many/{i}/a.txt")];
        foreach (var path in paths) m_host.Add([path]);
        // The delay makes the downloads overlap. Without it, they could end too early to ever
        // reach the limit.
        m_host.Fail(Fault.SlowAnswer(TimeSpan.FromMilliseconds(30)), times: 12);
        Assert.DoesNotContain("none", Load(paths));
        Assert.Equal(12, Downloads.Count());
        // Takes the number between "Count: " and the next space of each line. The highest has to
        // be exactly 9, so a lower limit fails as well.
        Assert.Equal(9, Downloads.Max(static line => int.Parse(line.Split("Count: ")[1].Split(' ')[0])));
    }

    /// <summary>
    /// Each bundle names the other as needed, so following these links without remembering what was
    /// visited would never end. The repeated path must not cause a third download.
    /// </summary>
    [Fact]
    public void Bundles_that_need_each_other_are_loaded_together()
    {
        m_host.Add(["Two/One/a.txt"], "Two/Other/b.txt");
        m_host.Add(["Two/Other/b.txt"], "Two/One/a.txt");
        Assert.DoesNotContain("none", Load("Two/One/a.txt", "Two/Other/b.txt", "Two/One/a.txt"));
        Assert.Equal(2, Downloads.Count());
    }

    public static TheoryData<Fault> Failures => [Fault.HalfReply, Fault.CutLine, Fault.Nonsense, Fault.Broken];

    /// <summary>
    /// The cases are created when the test runs, not when tests are discovered, so a Fault needn't
    /// be serializable.
    /// </summary>
    [Theory, MemberData(nameof(Failures), DisableDiscoveryEnumeration = true)]
    public void After_a_failed_download_the_next_load_tries_again(Fault fault)
    {
        m_host.Add(["UI/Game/a.txt"]);
        // No bundle has this path, but looking for it fetches the list of files. The faults that
        // follow then hit the download of the bundle and not that of the list.
        Load("Nothing/Here/a.txt");
        m_host.Fail(fault, times: 2);
        Assert.Equal(["none"], Load("UI/Game/a.txt"));
        Assert.Contains("error : cannot load. UI/Game/a.txt . type is TextAsset", Complaints);
        m_host.Recover();
        Assert.Equal(["text of UI/Game/a.txt"], Load("UI/Game/a.txt"));
    }

    [Fact]
    public void After_an_update_only_changed_bundles_are_downloaded_again()
    {
        m_host.Add(["UI/Game/a.txt"]);
        m_host.Add(["UI/Other/b.txt"]);
        Load("UI/Game/a.txt", "UI/Other/b.txt");
        // The host now has a new text, but the client still uses its old list and so returns the
        // old text.
        m_host.Renew("UI/Game/a.txt");
        Assert.Equal(["text of UI/Game/a.txt"], Load("UI/Game/a.txt"));

        // The title does this when the server has named the version.
        BundleStock.Instance.ClearFileList();
        Assert.Equal(["new text of UI/Game/a.txt", "text of UI/Other/b.txt"],
            Load("UI/Game/a.txt", "UI/Other/b.txt").Order());
        // Two downloads at first and one for the renewed bundle. The unchanged bundle comes from
        // the stored files.
        Assert.Equal(3, Downloads.Count());

        // Old files are deleted and new ones stored, both on another thread.
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(Path.Combine(Folder, "downloads")).Length == 2, 5000));
    }

    [Fact]
    public void Preloaded_assets_can_be_used_until_their_new_versions_are_preloaded()
    {
        const string path = "UI/Game/a.txt";
        m_host.Add([path]);
        m_host.Add(["UI/Other/b.txt"]);
        Preload();
        m_host.Renew(path);
        BundleStock.Instance.ClearFileList();
        // Loading something else fetches the new list, which already names the new version of the
        // preloaded file. The preloaded text must survive that.
        Load("UI/Other/b.txt");
        Assert.Equal($"text of {path}", Preloaded());
        Preload();
        Assert.Equal($"new text of {path}", Preloaded());

        static string? Preloaded() => GeneralResourceLoader.Instance.LoadAssetFromCache<TextAsset>(path)?.Text;

        // Names the asset inside the callback that the loader runs for a preload, then waits for
        // the routine to finish. Only after that can Preloaded read the asset without waiting.
        void Preload()
        {
            var loader = GeneralResourceLoader.Instance;
            var preload = loader.Preload(() => loader.AddPreload<TextAsset>(path))!;
            Until(() => !preload.IsRunning);
        }
    }

    /// <summary>A text has one wrong byte, or its end is missing.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_damaged_download_is_downloaded_again(bool isCut)
    {
        m_host.Add(["UI/Game/a.txt"]);
        Load("UI/Game/a.txt");
        var kept = Assert.Single(Directory.GetFiles(Path.Combine(Folder, "downloads")));
        // Cutting changes the length of the file, while Spoil keeps it, so a check of the size
        // alone would miss the second case.
        if (isCut) File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..^9]);
        else Spoil(kept);
        // Without this, the next load would take the bundle from memory and never read the damaged
        // file.
        AssetBundleLoadExecuter.UnloadAssetBundle("UI/Game/a.txt", unloadAllLoadedObjects: true);
        Assert.Equal(["text of UI/Game/a.txt"], Load("UI/Game/a.txt"));
    }

    [Fact]
    public void A_bundle_that_is_damaged_on_the_host_is_reported_and_not_used()
    {
        bool isReported = false;
        ClientSettings.HostIsDamaged = () => isReported = true;
        // Damages the file on the host itself, so downloading it again can't help. The load gives
        // "none" and the callback is told.
        Spoil(m_host.Add(["UI/Game/a.txt"]));
        Assert.Equal(["none"], Load("UI/Game/a.txt"));
        Assert.True(isReported);
        ClientSettings.HostIsDamaged = null;
    }

    /// <summary>
    /// Flips the lowest bit of the middle byte, for example byte 50 of 100, where 0x41 becomes
    /// 0x40. The file must not be empty.
    /// </summary>
    static void Spoil(string file)
    {
        var content = File.ReadAllBytes(file);
        content[content.Length / 2] ^= 1;
        File.WriteAllBytes(file, content);
    }

    [Fact]
    public void A_load_fails_after_half_a_minute_without_a_reply()
    {
        m_host.Add(["UI/Game/a.txt"]);
        // First the list is requested, then the bundle.
        foreach (float end in (float[])[30f, 60f])
        {
            m_host.Fail(Fault.NoAnswer, times: 1);
            // Lets the clock go on during the unanswered request, so that the frames below can
            // reach the last second before the limit.
            WebRequest.HoldsTime = false;
            var load = GeneralResourceLoader.Instance.LoadAssetAsync<TextAsset>("UI/Game/a.txt", Assert.Null)!;
            while (Clock.Now < end - 1f) Host.Frame();
            // All following requests get a reply.
            WebRequest.HoldsTime = true;
            Until(() => !load.IsRunning);
            Assert.InRange(Clock.Now, end, end + 1f);
            m_host.Recover();
            // Fetches the list that failed in the first round, so that the unanswered request of
            // the second round is the one for the bundle.
            Load("Nothing/Here/a.txt");
        }
        Assert.Equal(["text of UI/Game/a.txt"], Load("UI/Game/a.txt"));
    }

    [Fact]
    public void Clearing_does_not_unload_the_bundles_on_the_keep_list()
    {
        const string keepList = "Font/FontDefine/DontClearFonts.asset";
        m_host.Add(["UI/Game/a.txt"]);
        m_host.Add(["UI/Common/a.txt"]);
        Load("UI/Game/a.txt", "UI/Common/a.txt");
        // Without the list it isn't known which files can be deleted.
        GeneralResourceLoader.Instance.Clear();
        Assert.Equal(2, Host.Assets.Bundles.Count);

        var kept = AssetPath.BundleOfFolder("UI/Common")!;
        // The list holds an empty entry and the first 8 characters of a bundle name. A part of the
        // name is enough to keep a bundle, but the empty entry must not match, or UI/Game would
        // stay too.
        var list = JsonMapper.Read<DontClearABList>($$"""{"m_dontRemoveAb":["","{{kept[..8]}}"]}""");
        Store((path, writer) => writer.AddData(path, list), keepList);
        var stocked = GeneralResourceLoader.Instance.PreLoadAsset<DontClearABList>(keepList)!;
        Until(() => !stocked.IsRunning);
        GeneralResourceLoader.Instance.Clear();
        Assert.Equal([kept], Host.Assets.Bundles.Select(static bundle => bundle.Name));
    }

    /// <summary>
    /// The table turns the ending x.png into y.png. A path without an extension follows the same
    /// row, so A/x becomes A/y, and A/z.png matches no row and stays as it is.
    /// </summary>
    [Theory]
    [InlineData("A/x.png", "A/y.png")]
    [InlineData("A/x", "A/y")]
    [InlineData("A/z.png", "A/z.png")]
    public void A_table_can_replace_the_paths_of_files(string path, string expected)
    {
        StoreTables((MasterDataTables.FILE_NAME_RESOURCE_CHANGE_PATH_DATA, new cResourceChangePathRestricted
        {
            table = [new() { src = ".gif", dst = ".png" }, new() { src = "x.png", dst = "y.png" }],
        }));
        Assert.Equal(expected, GeneralResourceLoader.Instance.GetReplacePathEndWith(path));
    }
}
