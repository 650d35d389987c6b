using System.Collections;
using kvo.api;
using kvo.content.builder;
using kvo.content.tables;
using kvo.server.accounts;
using kvo.server.data;
using kvo.server.players;
using kvo.server.rules;
using kvo.server.store;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests;

/// <summary>A player in a world without a network, to test rules.</summary>
sealed class TestGame : IDisposable
{
    static readonly Lazy<AssetData> RealTables =
        new(() => new AssetData(GameTables.Build(BuildFolders.UsualContent)
            .Select(asset => KeyValuePair.Create(asset.Path, asset.Data))));

    public TestGame(IMasterData data, bool hasTutorial = false)
    {
        World = new World(new ServerOptions
        {
            MasterData = data, Clock = Clock, Random = new Random(1), HasTutorial = hasTutorial,
        });
        Session = NewPlayer();
    }

    /// <summary>Creates a player with the tables of the real game.</summary>
    public static TestGame Real(bool hasTutorial = false) => new(RealTables.Value, hasTutorial);

    public TestClock Clock { get; } = new();
    public World World { get; }
    public Session Session { get; set; }
    public PlayerState Player => World.Load(Session.Player);

    /// <summary>The changes of the last request that the client would get.</summary>
    public SyncData? Changes { get; private set; }

    public Session NewPlayer()
    {
        var (id, password) = World.Accounts.Create(World.Now.ToUnixTimeSeconds());
        var session = World.Accounts.LogIn(id, password, "", World.Now.ToUnixTimeSeconds())!.Value.Session;
        Assert.Equal(200, World.Ask(new KvoInitPlayerRequest(0), session).Status);
        return session;
    }

    public void Give(string rid, int count) => Arrange(call => call.Purse.Add(rid, count));

    public void Arrange(Action<Call> change) => World.Arrange(Session.Player, change);

    public int Count(string rid)
    {
        int count = 0;
        Arrange(call => count = call.Purse.Count(rid));
        return count;
    }

    /// <summary>The data of a successful reply.</summary>
    public TData Ask<TData>(RequestBasic request) where TData : class
    {
        var reply = Reply(request);
        return reply is SuccessReply<TData> { data: { } data }
            ? data : throw new InvalidOperationException($"{request.API}: {(reply.ApiStatus as ApiStatus)?.message}");
    }

    /// <summary>The data of a reply, for requests of several kinds.</summary>
    public dynamic Data(RequestBasic request) => ((dynamic)Reply(request)).data;

    /// <summary>Sends a request whose reply has no data.</summary>
    public void Do(RequestBasic request) => Assert.True(Reply(request) is SuccessReply, request.API);

    /// <summary>
    /// The word of a refusal, or its text for requests that no screen sends. Checks that nothing has changed.
    /// </summary>
    public string Refusal(RequestBasic request)
    {
        var reply = Reply(request);
        Assert.False(reply is SuccessReply, $"{request.API} should have been refused");
        dynamic? data = reply.GetType().Name.EndsWith("422") ? ((dynamic)reply).data : null;
        if (data is not null) Assert.NotEqual(0, (int)data.RejectedReasonIs()); // the operation has to know the word
        return data?.rejected_reason ?? "invalid";
    }

    public void Dispose() => World.Dispose();

    IResponseOkv Reply(RequestBasic request)
    {
        var answer = World.Ask(request, Session);
        var reply = KvoDeserializer.Deserialize(request.ResponseTypes[answer.Status], answer.Write(World.Now))!;
        Changes = reply.SyncData as SyncData;
        if (!Player.IsGone) CheckStore();
        return reply;
    }

    /// <summary>
    /// A change that a rule makes without reporting it would be lost with the process, and the client would never get
    /// it.
    /// </summary>
    void CheckStore()
    {
        var stored = World.Store.List("select kind || json from records where player = $0", row => row.GetString(0),
            Session.Player);
        Assert.Equal(stored.Order(), Player.Tables.SelectMany(Texts).Order());
    }

    static IEnumerable<string> Texts(IRecordTable table)
    {
        IEnumerable records = table as IEnumerable ?? new object[] { ((dynamic)table).Value };
        foreach (object record in records)
            yield return table.Kind + typeof(StoredText).GetMethod("Write")!.MakeGenericMethod(record.GetType())
                .Invoke(null, [record]);
    }
}
