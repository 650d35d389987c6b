using kvo.api;
using kvo.server.store;
using Microsoft.Data.Sqlite;

namespace kvo.server.tests;

public sealed class StoreTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-server-").FullName;

    /// <summary>
    /// Each restoration takes 50 stones and gives 60 stamina: after the kill both happened equally often, and none that
    /// was confirmed is missing.
    /// </summary>
    [Theory, InlineData(5), InlineData(40), InlineData(90)]
    public async Task A_kill_in_the_middle_loses_nothing_and_halves_nothing(int milliseconds)
    {
        int confirmed = 0;
        TestClient client;
        using (var process = new ServerProcess(m_folder))
        {
            client = new TestClient(process.Address);
            await client.LogIn();
            var killer = Task.Delay(milliseconds).ContinueWith(_ => process.Kill());
            try
            {
                for (; ; confirmed++)
                    await client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1),
                        requestId: $"{confirmed}");
            }
            catch (HttpRequestException)
            {
                await killer;
            }
        }

        using var server =
            LocalServer.Start(new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder });
        using var again = new TestClient(server.Address) { Token = client.Token, Password = client.Password };
        Assert.InRange(await Restorations(again), confirmed, confirmed + 1);

        // The player presses "again", whether or not the last one had arrived.
        await again.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1),
            requestId: $"{confirmed}");
        Assert.Equal(confirmed + 1, await Restorations(again));
    }

    [Fact]
    public async Task Damaged_players_are_taken_from_the_last_good_end()
    {
        var options = new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder };
        TestClient client;
        using (var server = LocalServer.Start(options))
        {
            client = new TestClient(server.Address);
            await client.LogIn();
        }
        string file = Path.Combine(m_folder, "players.db");
        using (var damaged = File.OpenWrite(file)) damaged.Write(new byte[4000]);

        using var again = LocalServer.Start(options);
        using var known = new TestClient(again.Address) { Token = client.Token, Password = client.Password };
        Assert.Equal(0, await Restorations(known));
        Assert.True(File.Exists(file + ".damaged"));
    }

    [Fact]
    public void Two_servers_never_share_their_players()
    {
        var options = new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder };
        using (LocalServer.Start(options)) Assert.Throws<StoreInUseException>(() => LocalServer.Start(options));
        LocalServer.Start(options).Dispose();
    }

    [Fact]
    public void A_full_disk_is_called_so()
    {
        using var store = new GameStore(Path.Combine(m_folder, "full.db"));
        store.Run("pragma max_page_count = 60");
        var failure = Assert.Throws<SqliteException>(() =>
        {
            using var transaction = store.Begin();
            for (int i = 0; i < 100; i++) store.Run("insert into settings values ($0, $1)", $"{i}", new byte[4000]);
        });
        Assert.Contains("full", failure.Message);
        Assert.Equal(0, store.Number("select count(*) from settings"));
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    static async Task<int> Restorations(TestClient client)
    {
        var wallets = (await client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0))).data!.wallets!;
        int paid = SampleData.Stones - wallets.Single(wallet => wallet.name == "free_coin").val;
        int amount =
            (await client.Ask<GetPlayerResponse200>(new KvoGetPlayerRequest([]))).data!.modules!.stamina![0].amount;
        Assert.Equal(paid / 50, amount / 60 - 1);
        return paid / 50;
    }
}
