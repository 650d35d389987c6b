using System.Net;
using System.Net.Sockets;
using kvo.server.battles;
using kvo.server.hosting;
using kvo.server.platform;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace kvo.server;

/// <summary>The game's server, inside this process. It can be reached from this machine only.</summary>
public sealed class LocalServer : IDisposable
{
    const string ApiFolder = "/api/";

    /// <summary>
    /// The game needs only a few connections. Idle ones of other programs must not use up the machine's handles.
    /// </summary>
    const int MostConnections = 200;

    readonly WebApplication m_app;

    LocalServer(WebApplication app, World world, ServerOptions options) =>
        (m_app, World, Options) = (app, world, options);

    /// <summary>
    /// The root address, with a "/" at its end: the operations are below "api/", the content lies directly there.
    /// </summary>
    public Uri Address => new(World.Address);

    public World World { get; }
    public ServerOptions Options { get; }

    public static LocalServer Start(ServerOptions options)
    {
        // Players and rules are loaded while the network is prepared.
        var opening = Task.Run(() => new World(options));
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxConcurrentConnections = MostConnections;
            kestrel.Listen(IPAddress.Loopback, port: 0);
        });
        // The port is opened at the end, when the players are loaded.
        builder.Services.Configure<SocketTransportOptions>(
            sockets => sockets.CreateBoundListenSocket = _ => OpenPort(opening.Result.Port));
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();

        var world = opening.GetAwaiter().GetResult();
        var content = new ContentHost(options.ContentFolder, world, options.Faults);
        var api = new ApiHost(world, options);
        world.AssetVersion = content.FindVersion();
        app.Run(http => Handle(http, world, api, content, options.Platform));
        bool isFirstStart = world.Port == 0;
        app.StartAsync().Wait();

        world.Address =
            app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First() + "/";
        var server = new LocalServer(app, world, options);
        if (isFirstStart) world.Port = server.Address.Port;
        return server;
    }

    public void Dispose()
    {
        // On the game's thread, the code after an await would wait for a frame that waits here itself.
        Task.Run(End).Wait();
        World.Dispose();
    }

    /// <summary>
    /// Opens the port that guests know. While another program uses it, the server takes any free one, but the next
    /// start tries the known port again, because guests have their logins for its address.
    /// </summary>
    /// <param name="known">0 at the first start, which takes any free port.</param>
    static Socket OpenPort(int known)
    {
        try { return SocketTransportOptions.CreateDefaultBoundListenSocket(new IPEndPoint(IPAddress.Loopback, known)); }
        catch (SocketException) when (known != 0) { return OpenPort(0); }
    }

    async Task End()
    {
        // Cancels requests that a simulated fault keeps waiting.
        using var patience = new CancellationTokenSource(TimeSpan.FromMilliseconds(200));
        await m_app.StopAsync(patience.Token);
        await m_app.DisposeAsync();
    }

    static async Task Handle(HttpContext http, World world, ApiHost api, ContentHost content, Platform? platform)
    {
        string path = http.Request.Path.Value ?? "/";
        // Pages in a browser can also call this address. They are recognised by their headers, or by another host
        // name.
        if (http.Request.Headers.Origin.Count > 0 || !IsThisMachine(http.Request.Host.Host))
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (path.StartsWith(ApiFolder, StringComparison.Ordinal)) await api.Handle(http, path[ApiFolder.Length..]);
        else if (platform != null && path.StartsWith(Platform.Folder, StringComparison.Ordinal))
            await platform.Handle(http, path[Platform.Folder.Length..]);
        else if (path.StartsWith($"/{BattleTexts.Folder}", StringComparison.Ordinal)
            && world.FindBattleText(path[(BattleTexts.Folder.Length + 1)..]) is { } battle)
            await http.Response.WriteAsync(battle);
        else await content.Handle(http, path.TrimStart('/'));
    }

    static bool IsThisMachine(string host) =>
        host == "localhost" || IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address);
}
