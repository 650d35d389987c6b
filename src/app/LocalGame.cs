using kvo.app.workshop;
using kvo.client.resources;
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
    /// <param name="options">Headless, the server's clock stands still together with the game's.</param>
    public LocalGame(HostOptions options)
    {
        Log.Info(ContentBuild.Run(new BuildFolders(SourceFolder.Content, SourceFolder.BuiltContent, BuildFolders.UsualCache)));
        Host = new GameHost(options) { TextShaper = new TextShaper() };
        Host.Assets.Components = new ComponentTypes(typeof(ClientSettings).Assembly);
        Host.Assets.UseBuiltIn(Read(ContentBuild.BuiltInFile));
        Host.Scenes.Source = name => Host.Assets.LoadBuiltIn<SceneObject>($"Scenes/{name}")?.Children
            ?? throw new ArgumentException($"There is no scene \"{name}\".");
        Server = LocalServer.Start(new ServerOptions
        {
            DataFolder = Path.Combine(options.DataFolder, "server"),
            ContentFolder = Path.Combine(SourceFolder.BuiltContent, ContentBuild.HostFolder),
            MasterData = new BundleData(new AssetLibrary().Load(Read(ContentBuild.ServerFile))),
            Clock = Host.Times,
        });
        ClientSettings.GameApi = $"{Server.Address}api/";
        ClientSettings.AssetHost = $"{Server.Address}";
        ClientSettings.NewsAddress = $"{Server.Address}res/news/news.json";
    }

    public GameHost Host { get; }
    public LocalServer Server { get; }

    public void Dispose()
    {
        Host.Dispose();
        Server.Dispose();
    }

    static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(SourceFolder.BuiltContent, file));
}
