using kvo.app.workshop;
using kvo.client;
using kvo.client.account;
using kvo.client.ui;
using kvo.content.builder;
using kvo.database;
using kvo.engine.bundles;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.templates;
using kvo.server;
using kvo.server.data;
using kvo.server.store;
using kvo.window.text;
using Microsoft.Data.Sqlite;

namespace kvo.app;

/// <summary>The game and its own server in one process, with or without a window.</summary>
public sealed class LocalGame : IDisposable
{
    readonly Task m_content;
    readonly Task<TextShaper> m_letters;
    readonly Task m_scenes;
    readonly Task<LocalServer>? m_server;
    readonly Uri? m_foreignServer;
    readonly string? m_platform;
    Task? m_mending;
    FileStream? m_lock;

    /// <param name="options">Without a window, the server's clock stands still together with the game's.</param>
    /// <param name="server">The address of a running server; null for the game's own.</param>
    /// <param name="hasTutorial">Whether new players of the game's own server begin with the tutorial.</param>
    /// <param name="platform">Replaces the publisher's platform from the settings.</param>
    /// <param name="chance">The random numbers of the game's own server. By default they are new each time.</param>
    public LocalGame(HostOptions options, Uri? server = null, bool hasTutorial = false, string? platform = null,
        Random? chance = null)
    {
        Host = new GameHost(options);
        // Everything that doesn't need the window is prepared while it opens.
        m_content = Task.Run(() => ContentMaker.Run(progress => ContentProgress = progress));
        m_letters = Task.Run(static () => new TextShaper());
        m_scenes = Task.Run(ReadScenes);
        (m_foreignServer, m_platform) = (server, platform);
        if (server == null)
            m_server = Task.Run(() => OpenServer(
                m_content, Path.Combine(options.DataFolder, "server"), Host.Times, hasTutorial, platform, chance));
    }

    public GameHost Host { get; }

    /// <summary>The game's own server. Reading this waits until the server is ready.</summary>
    public LocalServer Server =>
        m_server?.GetAwaiter().GetResult() ?? throw new InvalidOperationException("This game plays on another server.");

    /// <param name="dataFolder">The folder that holds the players.</param>
    /// <param name="clock">The clock from which the server takes the time.</param>
    public static LocalServer StartServer(string dataFolder, TimeProvider clock) =>
        OpenServer(Task.Run(static () => ContentMaker.Run()), dataFolder, clock, hasTutorial: false);

    /// <summary>Whether <see cref="Begin"/> can be called without waiting.</summary>
    public bool IsReady => m_scenes.IsCompleted && m_letters.IsCompleted && m_server is not { IsCompleted: false };

    public bool HasContent => m_content.IsCompleted;

    /// <summary>How much of the content has been built, from 0 to 1.</summary>
    public float ContentProgress { get; private set; }

    /// <summary>Whether texts can be shown already.</summary>
    public bool TakeLetters()
    {
        if (m_letters.IsCompletedSuccessfully) Host.TextShaper = m_letters.Result;
        return Host.TextShaper != null;
    }

    /// <summary>Shows the first scene.</summary>
    public void Begin()
    {
        if (m_foreignServer != null) LockFolder();
        m_scenes.GetAwaiter().GetResult();
        Host.TextShaper = m_letters.GetAwaiter().GetResult();
        var address = m_foreignServer ?? Server.Address;
        ClientSettings.GameApi = $"{address}";
        ClientSettings.AssetHost = $"{address}";
        ClientSettings.KeepsDownloads = !address.IsLoopback;
        ClientSettings.HostIsDamaged = m_foreignServer == null ? MendContent : null;
        ClientSettings.HostTrouble = m_foreignServer == null
            ? () => Describe(Server.World.Trouble) : static () => eMessage.HOST_NOT_REACHED;
        KnownPlayer.List = m_foreignServer == null ? ListPlayers : null;
        DamageNotice.Text = m_foreignServer == null ? Describe(Server.World.Rescue) : "";
        ClientSettings.NewsAddress = $"{address}res/news/news.json";
        cInit.Bootstrap();
        PublisherPlatform.Start(m_platform ?? Settings.Platform, () => Server);
        Host.Scenes.Load(SceneType.Boot.GetSceneName());
    }

    public void Dispose()
    {
        Host.Dispose();
        m_lock?.Dispose();
        // Errors are ignored here, because whoever waited for these tasks has been told of them.
        Task.WhenAny(Task.WhenAll(m_letters, m_scenes, m_server ?? Task.CompletedTask)).Wait();
        if (m_server is { IsCompletedSuccessfully: true }) Server.Dispose();
    }

    /// <summary>
    /// Refuses a second game with the same login, because each of them would end the session of the other. On the
    /// game's own server, the store of the players does the same.
    /// </summary>
    void LockFolder()
    {
        string file = Path.Combine(Directory.CreateDirectory(Host.Options.DataFolder).FullName, "in-use");
        try { m_lock = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException failure) when (File.Exists(file))
        {
            throw new StoreInUseException($"{Host.Options.DataFolder} is in use: the game runs already.", failure);
        }
    }

    IEnumerable<KnownPlayer> ListPlayers() => Server.World.ListPlayers().Select(player =>
        new KnownPlayer(player.Code, player.Name, player.Rank, player.IsPresent, () =>
        {
            var (id, password) = Server.World.Reopen(player.Number);
            return new ClientCredential(id, password);
        }, () => Server.World.Delete(player.Number)));

    static eMessage? Describe(SqliteException? trouble) => trouble switch
    {
        null => null,
        _ when StartFailure.IsFull(trouble) => eMessage.STORE_FULL,
        _ => eMessage.STORE_NOT_WRITABLE,
    };

    string Describe(StoreRescue rescue) => rescue switch
    {
        StoreRescue.FromCopy => "セーブデータがこわれていました。\n前にゲームを終えたときのデータに、もどしました。",
        StoreRescue.Lost => "セーブデータがこわれていて、もどせませんでした。\n"
            + "はじめからの出発になります。ごめんなさい。\n\n"
            + $"こわれたデータは、消さずに残してあります。\n{Host.Options.DataFolder}",
        _ => "",
    };

    /// <summary>Builds damaged bundles again while the player decides whether to try again.</summary>
    void MendContent()
    {
        if (m_mending is { IsCompleted: false }) return;

        m_mending = Task.Run(static () =>
        {
            try { ContentMaker.Run(isDamaged: true); }
            catch (Exception failure) { Log.Error(failure, "making damaged content anew"); }
        });
    }

    /// <summary>Reads the scenes from the program's own store, and decodes the first one in advance.</summary>
    void ReadScenes()
    {
        Host.Assets.Components = new ComponentTypes(typeof(ClientSettings).Assembly);
        m_content.GetAwaiter().GetResult();
        Host.Assets.UseBuiltIn(Read(ContentBuild.BuiltInFile));
        Host.Scenes.Source = FindScene;
        FindScene(SceneType.Boot.GetSceneName());
    }

    IReadOnlyList<SceneObject> FindScene(string name) =>
        Host.Assets.LoadBuiltIn<SceneObject>($"Scenes/{name}")?.Children
        ?? throw new ArgumentException($"There is no scene \"{name}\".");

    static LocalServer OpenServer(Task content, string dataFolder, TimeProvider clock, bool hasTutorial,
        string? platform = null, Random? chance = null)
    {
        content.GetAwaiter().GetResult();
        var server = LocalServer.Start(new ServerOptions
        {
            DataFolder = dataFolder,
            ContentFolder = Path.Combine(SourceFolder.BuiltContent, ContentBuild.HostFolder),
            MasterData = new BundleData(new AssetLibrary().Load(Read(ContentBuild.ServerFile))),
            Clock = clock,
            HasTutorial = hasTutorial,
            Random = chance ?? new Random(),
            Platform = PublisherPlatform.CreateStandIn(platform ?? Settings.Platform),
        });
        Log.Info($"The server answers at {server.Address}");
        return server;
    }

    static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(SourceFolder.BuiltContent, file));
}
