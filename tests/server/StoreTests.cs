/*
 * Checks that the players' store survives kills, damage, a full disk and other versions of itself.
 * The tests share one pattern: Play or a client fills the store in m_folder, the world is closed,
 * files are changed directly, and a world opened again must show the same records or the expected
 * StoreRescue. A proper end leaves a copy beside the store under the suffix ".good", which most of
 * the damage tests depend on. Each world has to be disposed before its files are touched or
 * another is opened on the same folder.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using kvo.api;
using kvo.server.accounts;
using kvo.server.players;
using kvo.server.store;
using Microsoft.Data.Sqlite;

namespace kvo.server.tests;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// xunit makes an instance for each test case, so no two cases share a folder.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-server-").FullName;

    string PlayersFile => Path.Combine(m_folder, "players.db");

    /// <summary>
    /// Each purchase takes 50 stones and gives 60 stamina. After the process was killed, both must have happened
    /// equally often, and no confirmed purchase may be missing.
    /// </summary>
    [Theory, InlineData(5), InlineData(40), InlineData(90)]
    public async Task Killing_the_server_loses_no_purchase_and_leaves_none_half_done(int milliseconds)
    {
        // Goes up only after a reply has arrived. When the loop breaks off, it is both the number
        // of confirmed purchases and the id of the request that got no answer.
        int confirmed = 0;
        TestClient client;
        using (var process = new ServerProcess(m_folder))
        {
            client = new TestClient(process.Address);
            await client.LogIn();
            // The delay runs beside the purchases, so the kill can strike at any point of a
            // request.
            var killer = Task.Delay(milliseconds).ContinueWith(_ => process.Kill());
            try
            {
                // The loop has no end of its own; only the broken connection leaves it.
                for (; ; confirmed++)
                    await client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1),
                        requestId: $"{confirmed}");
            }
            catch (HttpRequestException)
            {
                // The process has to be gone before the store is opened again below, and a failure
                // of the kill itself shows up here.
                await killer;
            }
        }

        using var server =
            LocalServer.Start(new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder });
        using var again = new TestClient(server.Address) { Token = client.Token, Password = client.Password };
        // The last request may have been stored without its reply getting through. After 7
        // confirmed purchases there can be 7 or 8, but never 6 or 9.
        Assert.InRange(await Restorations(again), confirmed, confirmed + 1);

        // The player tries again, whether or not the last request had arrived.
        await again.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1),
            requestId: $"{confirmed}");
        // The repeated request has the same id as the lost one, so it may count only once. With 7
        // confirmed, request "7" leads to 8 in both cases: it is carried out now, or recognised as
        // done.
        Assert.Equal(confirmed + 1, await Restorations(again));
    }

    /// <summary>
    /// Each function gets the bytes of a file and returns what shall stand there instead; null
    /// deletes the file.
    /// </summary>
    public static TheoryData<string, Func<byte[], byte[]?>> Damages => new()
    {
        { "missing", _ => null },
        { "emptied by a power cut", _ => [] },
        { "left with one byte", _ => [1] },
        { "zeros in the right length", store => new byte[store.Length] },
        { "the first page gone", store => [.. new byte[4096], .. store[4096..]] },
        { "cut by a full disk", store => store[..(store.Length / 2)] },
        { "no store", store => [.. store.Reverse()] },
    };

    /// <summary>
    /// Functions can't be serialised for the list of tests, so the rows are enumerated only when
    /// the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Damages), DisableDiscoveryEnumeration = true)]
    public void A_damaged_store_is_replaced_by_the_copy_from_the_last_proper_end(
        string name, Func<byte[], byte[]?> damage)
    {
        string[] before = Play();
        Damage(PlayersFile, damage);
        using (var world = Open())
        {
            // The name is in both tuples only so that a failure says which damage it was.
            Assert.Equal((name, StoreRescue.FromCopy), (name, world.Rescue));
            Assert.Equal(before, RecordsIn(world));
        }
        // The rescue must have left a sound store behind, so a second start finds nothing to do.
        using (var world = Open()) Assert.Equal(StoreRescue.None, world.Rescue);

        // The next end of the game has made another copy. That one is damaged as well, so the older copy is used.
        Damage(PlayersFile, damage);
        Damage(PlayersFile + ".good", damage);
        using (var world = Open()) Assert.Equal(before, RecordsIn(world));
    }

    [Fact]
    public void A_single_wrong_bit_never_changes_a_players_possessions()
    {
        string[] before = Play();
        byte[] store = File.ReadAllBytes(PlayersFile), copy = File.ReadAllBytes(PlayersFile + ".good");
        // The fixed seed gives the same places in each run, so a failure can be repeated.
        var random = new Random(1);
        // Random places, and all fields for formats and versions in the head of the file.
        var places = Enumerable.Range(0, 100).Select(_ => (random.Next(store.Length), random.Next(8)))
            .Concat(from place in (int[])[18, 19, 60, 63] from bit in Enumerable.Range(0, 8) select (place, bit));
        // These are 132 rounds: 100 random bits and all 8 bits of 4 bytes in the head.
        foreach (var (place, bit) in places)
        {
            byte[] damaged = [.. store];
            // Flips one bit and leaves the other seven: bit 3 gives the mask 8.
            damaged[place] ^= (byte)(1 << bit);
            // Starts each round from the same two files, without anything that the previous world
            // wrote or rescued.
            Directory.Delete(m_folder, recursive: true);
            Directory.CreateDirectory(m_folder);
            File.WriteAllBytes(PlayersFile, damaged);
            File.WriteAllBytes(PlayersFile + ".good", copy);

            using var world = Open();
            // Only the records are compared, not the kind of rescue, because a bit may also fall
            // on a place that holds no data. The place and bit come first to show up in a failure.
            Assert.Equal([$"{place}.{bit}", .. before], [$"{place}.{bit}", .. RecordsIn(world)]);
        }
    }

    [Fact]
    public void Without_a_usable_copy_a_new_store_begins_and_all_damaged_files_are_kept()
    {
        Play();
        // Takes in every file of the folder, so no older copy is left to rescue from.
        foreach (string file in Directory.GetFiles(m_folder)) Damage(file, store => [.. store.Reverse()]);
        byte[] kept = File.ReadAllBytes(PlayersFile);
        using (var world = Open())
        {
            Assert.Equal(StoreRescue.Lost, world.Rescue);
            Assert.Empty(world.ListPlayers());
        }
        // The damaged bytes are moved aside unchanged, so something might still be recovered from
        // them by hand.
        Assert.Equal(kept, File.ReadAllBytes(PlayersFile + ".damaged"));
        Assert.True(File.Exists(PlayersFile + ".good.damaged"));
        using (var world = Open()) Assert.Equal(StoreRescue.None, world.Rescue);
    }

    [Fact]
    public void The_game_ends_properly_even_if_the_copy_can_not_be_written()
    {
        // A folder under the name of the file that the copy is first written to makes writing it
        // fail. Disposing the world in Play must not throw because of that.
        Directory.CreateDirectory(PlayersFile + ".good.next");
        string[] before = Play();
        using var world = Open();
        Assert.Equal(before, RecordsIn(world));
    }

    [Fact]
    public void Stores_from_before_the_checksums_can_be_opened()
    {
        string[] before = Play();
        // Turns the store back into the older form: no checksum columns, version 1 and no
        // application id. Using GameStore directly changes the file without the steps of a world's
        // start and end.
        using (var old = new GameStore(PlayersFile))
        {
            foreach (string table in (string[])["records", "cards"]) old.Run($"alter table {table} drop column sum");
            old.Run("pragma user_version = 1");
            old.Run("pragma application_id = 0");
        }
        using var world = Open();
        // The old form must be upgraded, not taken for damage and replaced by the copy.
        Assert.Equal(StoreRescue.None, world.Rescue);
        Assert.Equal(before, RecordsIn(world));
    }

    [Fact]
    public void Players_of_earlier_versions_keep_everything()
    {
        // These texts are in the stores of players, so they stay as they are.
        Check<PlayRecord>("""
            {"NextInstance":1000042,"NextPresent":122,"StartedAt":1798596005,"LoginAt":1806460185,
            "LentUnits":[1000001,0,1000003],"Days":{"Count":91,"LastAt":1806460185},"CodeTries":{"Count":2,"LastAt":5}}
            """);
        Check<Present>("""
            {"No":104,"Message":"ようこそ","Rid":"wallet.ticket.gacha_normal","Count":1,"Tags":["bingo.reward:1"],
            "ReceivedAt":1805163901,"ExpiresAt":1812939901,"OpenedAt":1805163909}
            """);
        Check<QuestRun>("""
            {"Txid":"9ad8","Quest":20153,"Units":[1000001],"StartedAt":1806460193,"Wins":34,"Cost":14,"IsUnderWay":true,
            "Drops":[{"Rid":"wallet.point.gold","Count":20}],"Abilities":["item.spapp.1"],"Menus":[7],
            "Rental":"YJ4QTW6H","Result":"{}"}
            """);
        Check<OwnedSkin>("""{"Card":28,"Skin":1}""");
        Check<ReachedGrowth>("""{"Id":3,"At":1806460193}""");

        // Reads a stored text and writes it again, then looks for each of its fields in the
        // result. A field that was renamed or dropped gives null there and fails; new fields in
        // the result are allowed.
        static void Check<T>(string stored) where T : class
        {
            var read = JsonNode.Parse(StoredText.Write(StoredText.Read<T>(stored)))!;
            Assert.All(JsonNode.Parse(stored)!.AsObject(),
                field => Assert.Equal(field.Value!.ToJsonString(), read[field.Key]?.ToJsonString()));
        }
    }

    [Fact]
    public void A_kind_of_record_that_only_another_version_knows_locks_nobody_out()
    {
        Play();
        // Adds one such record for each player. Its checksum is right, so the unknown kind is the
        // only unusual thing about it.
        using (var store = new GameStore(PlayersFile))
            store.Run("insert into records (player, kind, name, json, sum)"
                + " select id, 'lantern', '', '{}', checksum('{}') from players");
        using var world = Open();
        Assert.Single(world.ListPlayers());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_players_of_a_newer_version_stay_as_they_are(bool isOnlyCopyLeft)
    {
        // The second game adds another player and another proper end, so there are older copies to
        // mark as newer too.
        Play();
        Play();
        foreach (string file in Directory.GetFiles(m_folder))
        {
            using var newer = new GameStore(file);
            newer.Run("pragma user_version = 3");
            newer.Run("pragma application_id = 3");
        }
        // A missing file is replaced by the newest copy, even if only a newer version can read that.
        if (isOnlyCopyLeft) File.Copy(PlayersFile + ".good", PlayersFile, overwrite: true);
        // Taken while the store is still there. If it is deleted next, the final comparison
        // demands that it has come back with exactly the bytes of the copy.
        var before = ReadFiles();
        if (isOnlyCopyLeft) File.Delete(PlayersFile);
        // The second attempt shows that the first refusal has left nothing behind that would let
        // the store be opened or replaced.
        for (int i = 0; i < 2; i++)
            Assert.Contains(PlayersFile, Assert.Throws<NewerStoreException>(Open).Message);
        Assert.Equal(before, ReadFiles());

        Dictionary<string, string> ReadFiles() =>
            Directory.GetFiles(m_folder).ToDictionary(
                file => file, file => Convert.ToHexString(File.ReadAllBytes(file)));
    }

    [Fact]
    public void Two_servers_can_not_open_the_same_store()
    {
        var options = new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder };
        var watch = Stopwatch.StartNew();
        using (LocalServer.Start(options)) Assert.Throws<StoreInUseException>(() => LocalServer.Start(options));
        // The player sees an empty window meanwhile. By default, the store would wait for half a minute.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 25);
        // The first server has ended, and the failed attempt must not keep the store locked.
        LocalServer.Start(options).Dispose();
    }

    [Fact]
    public async Task A_server_returns_to_its_port_even_after_another_program_had_it()
    {
        var options = new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder };
        int port;
        using (var server = LocalServer.Start(options))
        {
            port = server.Address.Port;
            using var guest = new TestClient(server.Address);
            await guest.LogIn();
        }
        using (var other = new TcpListener(IPAddress.Loopback, port))
        {
            other.Start();
            using var server = LocalServer.Start(options);
            // The port is taken, so the server has to choose another one instead of failing.
            Assert.NotEqual(port, server.Address.Port);
        }
        // The substitute port must not have replaced the remembered one.
        using (var server = LocalServer.Start(options)) Assert.Equal(port, server.Address.Port);
    }

    [Fact]
    public void A_full_disk_is_recognised()
    {
        using var store = new GameStore(Path.Combine(m_folder, "full.db"));
        // With pages of 4096 bytes this is about 246,000 bytes, while the loop wants to write
        // 400,000, so it fails partway.
        store.Run("pragma max_page_count = 60");
        var failure = Assert.Throws<SqliteException>(() =>
        {
            // Nothing commits, so the exception disposes the transaction and takes back the rows
            // already inserted. The count of 0 below checks this.
            using var transaction = store.Begin();
            for (int i = 0; i < 100; i++) store.Run("insert into settings values ($0, $1)", $"{i}", new byte[4000]);
        });
        Assert.Contains("full", failure.Message);
        Assert.Equal(0, store.Number("select count(*) from settings"));
    }

    [Fact]
    public void A_deleted_player_does_not_come_back_with_a_copy_of_the_store()
    {
        Play();
        // The end of this world comes after the deletion. The store and its newest copy are then
        // emptied, so an older copy that still had the player would show up in the last check.
        using (var world = Open()) world.Delete(world.ListPlayers().Single().Number);
        Damage(PlayersFile, static _ => []);
        Damage(PlayersFile + ".good", static _ => []);
        using (var world = Open()) Assert.Empty(world.ListPlayers());
    }

    /// <summary>
    /// A battle that is merely open when the game ends costs no try. Visiting home during it gives
    /// it up, and then the try counts.
    /// </summary>
    [Theory, InlineData(false, 0), InlineData(true, 1)]
    public void A_battle_that_was_lost_with_the_game_is_given_back_at_the_next_start(bool isGivenUp, int tries)
    {
        const int Quest = 10000;
        string id, password;
        using (var world = Open())
        {
            (id, password) = world.Accounts.Create(now: 1);
            var player = Enter(world);
            Assert.Equal(200,
                world.Ask(new KvoStartQuestRequest(Quest, new(new("unit_deck", 1), null, [])), player).Status);
            if (isGivenUp) Assert.Equal(200, world.Ask(new KvoVisitHomeRequest(0), player).Status);
        }
        using (var world = Open())
            Assert.Equal(tries, world.Load(Enter(world).Player).Quests.Find(Quest)!.tries);

        // Logs in to the same account in either world and initialises the player, as a game does
        // when it starts.
        Session Enter(World world)
        {
            var session = world.Accounts.LogIn(id, password, "", now: 1)!.Value.Session;
            Assert.Equal(200, world.Ask(new KvoInitPlayerRequest(0), session).Status);
            return session;
        }
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    World Open() => new(new ServerOptions { MasterData = new SampleData(), DataFolder = m_folder });

    /// <summary>Plays a little, ends the game properly, and returns everything that the player has then.</summary>
    string[] Play()
    {
        // The records are read before the using disposes the world, and that disposal makes the
        // copy. Each call creates one more player in the same store.
        using var world = Open();
        var (id, password) = world.Accounts.Create(now: 1);
        var session = world.Accounts.LogIn(id, password, "", now: 1)!.Value.Session;
        Assert.Equal(200, world.Ask(new KvoInitPlayerRequest(0), session).Status);
        Assert.Equal(200, world.Ask(new KvoRestoreStaminaByCoinRequest(1), session).Status);
        return RecordsIn(world);
    }

    /// <summary>
    /// The order by rowid makes two lists comparable item by item.
    /// </summary>
    static string[] RecordsIn(World world) =>
        [.. world.Store.List("select kind || name || json from records order by rowid", row => row.GetString(0))];

    /// <summary>
    /// Reads the file first, so it has to exist even if the damage is to delete it.
    /// </summary>
    static void Damage(string file, Func<byte[], byte[]?> damage)
    {
        byte[]? damaged = damage(File.ReadAllBytes(file));
        if (damaged is null) File.Delete(file);
        else File.WriteAllBytes(file, damaged);
    }

    static async Task<int> Restorations(TestClient client)
    {
        var wallets = (await client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0))).data!.wallets!;
        int paid = SampleData.Stones - wallets.Single(wallet => wallet.name == "free_coin").val;
        int amount = (await client.Ask<GetPlayerResponse200>(new KvoGetPlayerRequest(["stamina"])))
            .data!.modules!.stamina![0].amount;
        // A new player has 60 stamina, hence the minus 1. After 7 purchases 350 stones are gone
        // and the stamina is 480: 350 / 50 and 480 / 60 - 1 are both 7. The division drops up to
        // 59 points, so a little stamina regained meanwhile does no harm.
        Assert.Equal(paid / 50, amount / 60 - 1);
        return paid / 50;
    }
}
