using kvo.app.workshop;
using kvo.client.resources;
using kvo.client.shell;
using kvo.content.builder;
using kvo.engine.bundles;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.templates;
using kvo.server;
using kvo.server.data;
using kvo.window.text;

namespace kvo.app;

/// <summary>The game and its own server in one process, with or without a window.</summary>
public sealed class LocalGame : IDisposable
{
    readonly Task<LocalServer>? m_server;
    readonly Task<Uri> m_address;

    /// <param name="options">Headless, the server's clock stands still together with the game's.</param>
    /// <param name="server">The address of a running server; without one the game brings its own.</param>
    public LocalGame(HostOptions options, Uri? server = null)
    {
        Settings.Apply();
        Host = new GameHost(options) { TextShaper = new TextShaper() };
        // Content and server get ready while the window opens.
        if (server == null)
        {
            m_server = Task.Run(() => StartServer(Path.Combine(options.DataFolder, "server"), Host.Times));
            m_address = m_server.ContinueWith(static started => started.GetAwaiter().GetResult().Address, TaskScheduler.Default);
        }
        else
        {
            m_address = Task.Run(() =>
            {
                BuildContent();
                return server;
            });
        }
    }

    public GameHost Host { get; }

    /// <summary>The game's own. Waits until it is up.</summary>
    public LocalServer Server => m_server?.GetAwaiter().GetResult() ?? throw new InvalidOperationException("This game plays on another server.");

    /// <param name="dataFolder">Holds the players.</param>
    /// <param name="clock">What the server takes the time from.</param>
    public static LocalServer StartServer(string dataFolder, TimeProvider clock)
    {
        BuildContent();
        var server = LocalServer.Start(new ServerOptions
        {
            DataFolder = dataFolder,
            ContentFolder = Path.Combine(SourceFolder.BuiltContent, ContentBuild.HostFolder),
            MasterData = new BundleData(new AssetLibrary().Load(Read(ContentBuild.ServerFile))),
            Clock = clock,
        });
        Log.Info($"The server answers at {server.Address}");
        return server;
    }

    /// <summary>Shows the first scene.</summary>
    public void Begin()
    {
        var address = m_address.GetAwaiter().GetResult();
        ClientSettings.GameApi = $"{address}";
        ClientSettings.AssetHost = $"{address}";
        ClientSettings.NewsAddress = $"{address}res/news/news.json";
        Host.Assets.Components = new ComponentTypes(typeof(ClientSettings).Assembly);
        Host.Assets.UseBuiltIn(Read(ContentBuild.BuiltInFile));
        Host.Scenes.Source = name => Host.Assets.LoadBuiltIn<SceneObject>($"Scenes/{name}")?.Children
            ?? throw new ArgumentException($"There is no scene \"{name}\".");
        cInit.Bootstrap();
        Host.Scenes.Load(SceneType.Boot.GetSceneName());
    }

    public void Dispose()
    {
        Host.Dispose();
        // Why a server never came up was told to whoever waited for it.
        Task.WhenAny(m_address).Wait();
        if (m_server is { IsCompletedSuccessfully: true }) Server.Dispose();
    }

    static void BuildContent() =>
        Log.Info(ContentBuild.Run(new BuildFolders(SourceFolder.Content, SourceFolder.BuiltContent, BuildFolders.UsualCache)));

    static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(SourceFolder.BuiltContent, file));
}
