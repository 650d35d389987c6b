/*
 * Runs the game and its server together and checks two things about the pair. Frames run by the
 * host must also move the clock of the server's world, and the address of that server must answer
 * requests. The second test starts only the server beside a GameHost and disposes it on the same
 * thread.
 */
using kvo.app;
using kvo.engine.loop;

namespace kvo.journeys;

public sealed class LocalGameTests : Journey
{
    [Fact]
    public void The_server_starts_with_the_game_and_shares_its_clock()
    {
        using var game =
            new LocalGame(new HostOptions
            {
                DataFolder = Folder,
                StartTime = new DateTimeOffset(2030, 1, 2, 0, 0, 0, TimeSpan.Zero)
            });
        // 60 frames have to add two seconds, so one frame counts as 1/30 s.
        for (int i = 0; i < 60; i++) game.Host.Frame();

        Assert.Equal(new DateTimeOffset(2030, 1, 2, 0, 0, 2, TimeSpan.Zero), game.Server.World.Now,
            TimeSpan.FromMilliseconds(1));
        using var client = new HttpClient();
        using var reply = client.Send(new HttpRequestMessage(HttpMethod.Get, $"{game.Server.Address}missing"));
        Assert.Equal(System.Net.HttpStatusCode.NotFound, reply.StatusCode);
    }

    [Fact]
    public void A_server_can_be_stopped_on_the_games_thread()
    {
        using var host = new GameHost();
        LocalGame.StartServer(Folder, TimeProvider.System).Dispose();
    }
}
