using kvo.app.workshop;
using kvo.client.resources;
using kvo.content.tables;
using kvo.engine.loop;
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
        Host = new GameHost(options) { TextShaper = new TextShaper() };
        Server = LocalServer.Start(new ServerOptions
        {
            DataFolder = Path.Combine(options.DataFolder, "server"),
            MasterData = new AssetData(GameTables.Build(SourceFolder.Content).Select(static asset => KeyValuePair.Create(asset.Path, asset.Data))),
            Clock = Host.Times,
        });
        ClientSettings.GameApi = $"{Server.Address}api/";
        ClientSettings.AssetHost = $"{Server.Address}";
    }

    public GameHost Host { get; }
    public LocalServer Server { get; }

    /// <summary>Where the player's files lie, unless the variable KVO_DATA names another folder.</summary>
    public static string PlayerFolder => Environment.GetEnvironmentVariable("KVO_DATA") is { Length: > 0 } folder
        ? folder
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Kvo");

    public void Dispose()
    {
        Host.Dispose();
        Server.Dispose();
    }
}
