/*
 * Runs the client against a real LocalServer. The constructor starts the server, points the client
 * at its address, sets up the door and logs in, so a derived test begins with a loaded player.
 * Tests then pass operations to Call, which runs frames until they have ended, and use Fail to add
 * faults to the server's options.
 */
using kvo.engine.web;
using kvo.server;
using kvo.server.data;
using kvo.server.hosting;
using kvo.server.tests;

namespace kvo.client.tests.net;

/// <summary>A player who is logged in to the game's own server.</summary>
public abstract class ServerTest : NetTest
{
    protected ServerTest()
    {
        // MasterData is virtual and read here, before the body of a derived constructor runs, so
        // an override must not rely on values set there.
        Server = LocalServer.Start(new ServerOptions { MasterData = MasterData, Clock = Host.Times });
        ClientSettings.GameApi = $"{Server.Address}";
        Door.Setup();
        LogIn();
    }

    protected LocalServer Server { get; }

    /// <summary>The tables of the server.</summary>
    protected virtual IMasterData MasterData => new SampleData();

    protected void LogIn()
    {
        var login = new StoreLogin();
        Canvas.StartRoutine(login.Start());
        Until(() => login.State == LoginState.Success);
        Call(Door.InitializePlayer(null, null));
        Call(Door.GetPlayer(null, null));
    }

    protected void Fail(Fault fault, string path = "", int times = 1) =>
        Server.Options.Faults.Add(fault with { Path = path, Times = times });

    /// <summary>Runs frames until an operation has ended.</summary>
    protected void Call(kvo.engine.routines.Routine? operation) => Until(() => operation is not { IsRunning: true });

    public override void Dispose()
    {
        WebRequest.HoldsTime = true;
        base.Dispose();
        Server.Dispose();
        GC.SuppressFinalize(this);
    }
}
