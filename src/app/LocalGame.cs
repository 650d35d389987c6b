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
    readonly Task<LocalServer> m_server;

    /// <param name="options">Headless, the server's clock stands still together with the game's.</param>
    public LocalGame(HostOptions options)
    {
        Settings.Apply();
        Host = new GameHost(options) { TextShaper = new TextShaper() };
        // Content and server get ready while the window opens.
        m_server = Task.Run(StartServer);
    }

    public GameHost Host { get; }

    /// <summary>Waits until it is up.</summary>
    public LocalServer Server => m_server.GetAwaiter().GetResult();

    /// <summary>Shows the first scene.</summary>
    public void Begin()
    {
        ClientSettings.GameApi = $"{Server.Address}";
        ClientSettings.AssetHost = $"{Server.Address}";
        ClientSettings.NewsAddress = $"{Server.Address}res/news/news.json";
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
        Task.WhenAny(m_server).Wait();
        if (m_server.IsCompletedSuccessfully) Server.Dispose();
    }

    LocalServer StartServer()
    {
        Log.Info(ContentBuild.Run(new BuildFolders(SourceFolder.Content, SourceFolder.BuiltContent, BuildFolders.UsualCache)));
        return LocalServer.Start(new ServerOptions
        {
            DataFolder = Path.Combine(Host.Options.DataFolder, "server"),
            ContentFolder = Path.Combine(SourceFolder.BuiltContent, ContentBuild.HostFolder),
            MasterData = new BundleData(new AssetLibrary().Load(Read(ContentBuild.ServerFile))),
            Clock = Host.Times,
        });
    }

    static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(SourceFolder.BuiltContent, file));
}
