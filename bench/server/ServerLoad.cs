/*
 * Compares the frames of a process at rest with those while its own local server answers encrypted
 * requests. Run logs a player in directly through the server's world, warms up over HTTP, and
 * measures frames with SlowFrame before and during the work of parallel callers. The callers run
 * AskOn and count their answers in m_answers. The difference in processor use, divided by the
 * answers, gives the cost of one request.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using kvo.api;
using kvo.api.protection;
using kvo.content.builder;
using kvo.content.tables;
using kvo.server;
using kvo.server.accounts;
using kvo.server.data;

namespace kvo.bench.server;

/// <summary>
/// How much of the game's frames a busy server needs in the same process. Most of that is the calculation of a new key
/// for each body. Both sides share it, unless another request comes between them.
/// </summary>
sealed class ServerLoad : Measurement
{
    /// <summary>
    /// Each connection asks every 8 / 200 = 0.04 seconds, which makes 200 requests a second
    /// together. 300 frames last about five seconds.
    /// </summary>
    const int Connections = 8, RequestsPerSecond = 200, Frames = 300;

    static readonly ProtectionSettings Settings = new();

    /// <summary>
    /// Hashing these 4 MiB takes the place of a frame's work; the content doesn't matter.
    /// </summary>
    readonly byte[] m_frame = new byte[4 << 20];
    int m_answers;

    public override IEnumerable<Result> Run()
    {
        var tables = GameTables.Build(BuildFolders.UsualContent)
            .Select(asset => KeyValuePair.Create(asset.Path, asset.Data));
        using var server = LocalServer.Start(new ServerOptions { MasterData = new AssetData(tables) });
        var (token, session) = LogIn(server.World);
        using var http = new HttpClient { BaseAddress = new Uri(server.Address, "api/") };
        http.DefaultRequestHeaders.Add(BodyProtection.TokenHeader, token);
        var cipher = session.Cipher(Settings);
        // Warms up both sides one request at a time, so that first-time costs such as compiling
        // don't count as load. These answers aren't counted.
        for (int i = 0; i < RequestsPerSecond; i++) Ask(http, cipher, i).Wait();

        var (calm, calmWork) = SlowFrame();
        using var stop = new CancellationTokenSource();
        m_answers = 0;
        long start = Stopwatch.GetTimestamp();
        Task[] callers =
            [.. Enumerable.Range(0, Connections).Select(_ => Task.Run(() => AskOn(http, cipher, stop.Token)))];
        var (busy, busyWork) = SlowFrame();
        // Taken while the callers still run, so that the count and the time cover the same span.
        double answers = m_answers / Stopwatch.GetElapsedTime(start).TotalSeconds;
        stop.Cancel();
        // The callers must be done before the client and the server are disposed. This also throws
        // if one of their requests has failed.
        Task.WaitAll(callers);

        yield return new Result("answers a second", answers, "", Least: RequestsPerSecond / 2);
        // With only 16 bytes to encrypt, the time is nearly all the calculation of the key.
        double key = Fastest(() => cipher.Encrypt(m_frame.AsSpan(0, 16).ToArray()));
        // Cores in use are processor seconds per second, so dividing by answers per second gives
        // seconds per answer. For example, 0.2 more cores at 200 answers are 1 ms, which is 2 if a
        // key takes 0.5 ms.
        yield return new Result("work of asking and answering once, one key being 1",
            OnUsualMachine((busyWork - calmWork) / answers) / key, "", Most: 3.5);
        yield return new Result("the slowest frame of twenty, without requests being 1", busy / calm, "", Most: 2);
    }

    static (string Token, Session Session) LogIn(World world)
    {
        // The player is set up here without HTTP; a refused login throws at Value.
        long now = world.Now.ToUnixTimeSeconds();
        var (id, password) = world.Accounts.Create(now);
        var login = world.Accounts.LogIn(id, password, world.AssetVersion, now)!.Value;
        world.Ask(new KvoInitPlayerRequest(0), login.Session);
        return login;
    }

    async Task AskOn(HttpClient http, AesCrypt cipher, CancellationToken stop)
    {
        // Ticks that pass during a slow request merge into one, so a caller doesn't send a burst
        // to catch up. Its wait ignores the stop token, so the loop ends at its condition instead
        // of with an exception.
        using var pace = new PeriodicTimer(TimeSpan.FromSeconds((double)Connections / RequestsPerSecond));
        for (int i = 0; !stop.IsCancellationRequested; i++)
        {
            await Ask(http, cipher, i);
            Interlocked.Increment(ref m_answers);
            await pace.WaitForNextTickAsync(CancellationToken.None);
        }
    }

    /// <summary>Sends a request. Every second one changes something.</summary>
    static async Task Ask(HttpClient http, AesCrypt cipher, int number)
    {
        using var reply = number % 2 == 0
            ? await http.PostAsync("unit/all", Body(new KvoGetUnitAllRequest(0)))
            : await http.PostAsync("prefs/set",
                Body(new KvoSetPrefsRequest("player", "@me", "home_favorite", $"{{\"fav_unit_card\":{number}}}")));
        reply.EnsureSuccessStatusCode();

        ByteArrayContent Body<T>(T request) where T : class => new(cipher.Encrypt(KvoSerializer.Serialize(request)));
    }

    /// <summary>
    /// The seconds of work in the slowest twentieth of the frames, at sixty frames a second, and how many cores the
    /// process has used meanwhile.
    /// </summary>
    (double Seconds, double Cores) SlowFrame()
    {
        long begin = Stopwatch.GetTimestamp();
        var before = Environment.CpuUsage.TotalTime;
        double[] seconds = new double[Frames];
        byte[] hash = new byte[SHA256.HashSizeInBytes];
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            SHA256.HashData(m_frame, hash);
            seconds[i] = Stopwatch.GetElapsedTime(start).TotalSeconds;
            // Sleeps for the rest of the frame, or not at all if the work took longer than a
            // sixtieth of a second.
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, 1 / 60d - seconds[i])));
        }
        Array.Sort(seconds);
        // Index 285 of 300 sorted times, so 14 frames come after it. The processor time is that of
        // the whole process: server, callers and hashing.
        return (seconds[Frames * 19 / 20], (Environment.CpuUsage.TotalTime - before) / Stopwatch.GetElapsedTime(begin));
    }
}
