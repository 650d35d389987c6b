using kvo.server.accounts;
using kvo.server.battles;
using kvo.server.data;
using kvo.server.hosting;
using kvo.server.neighbours;
using kvo.server.players;
using kvo.server.rules;
using kvo.server.store;
using KvoServerApiInterface.Core.Domain.System;
using Microsoft.Data.Sqlite;

namespace kvo.server;

/// <summary>
/// The players and the rules, without any network. Requests are handled one at a time, and completely or not at all:
/// the changes of a rule are stored in one transaction with the reply, and a refused request changes nothing.
/// </summary>
public sealed class World : IDisposable
{
    /// <summary>
    /// How many requests are remembered for each player, and how many of them with their reply. A request that is sent
    /// again gets the same reply, or later a refusal, but it is never carried out twice.
    /// </summary>
    const int KeptRequests = 1000, KeptReplies = 64;

    readonly Lock m_gate = new();
    readonly GameStore m_store;
    readonly TimeProvider m_clock;
    readonly Dictionary<long, PlayerState> m_players = [];

    /// <summary>Null for a world that ends with the program.</summary>
    readonly string? m_file;

    public World(ServerOptions options)
    {
        Data = new GameData(options.MasterData);
        Random = options.Random;
        HasTutorial = options.HasTutorial;
        IsBeforeDownload = options.IsBeforeDownload;
        m_clock = options.Clock;
        if (options.DataFolder is { } folder)
        {
            m_file = Path.Combine(Directory.CreateDirectory(folder).FullName, "players.db");
            m_store = StoreCopy.Open(m_file, out var rescue);
            Rescue = rescue;
        }
        else m_store = new GameStore(":memory:");

        using var transaction = m_store.Begin();
        Accounts = new Accounts(m_store);
        Links = new DataLinks(m_store);
        BattleTexts = new BattleTexts(m_store);
        Neighbours = new Neighbourhood(m_store, Data);
        Neighbours.MoveIn(Now.ToUnixTimeSeconds());
        transaction.Commit();
    }

    /// <summary>How the players were opened. If something was lost, the game tells the player.</summary>
    public StoreRescue Rescue { get; }

    /// <summary>Why the last change couldn't be stored, such as a full disk; null if it was stored.</summary>
    public SqliteException? Trouble { get; private set; }

    public GameData Data { get; }
    public Random Random { get; }
    public bool HasTutorial { get; }

    /// <summary>Whether players have to wait at the title, because the game isn't open yet.</summary>
    public bool IsBeforeDownload { get; set; }

    public Accounts Accounts { get; }
    public Handshakes Handshakes { get; } = new();
    public DataLinks Links { get; }
    public BattleTexts BattleTexts { get; }
    public Neighbourhood Neighbours { get; }

    /// <summary>The server's address as clients use it.</summary>
    public string Address { get; internal set; } = "";

    /// <summary>
    /// The port at which the server first answered for these players; 0 before. A damaged value is just another port.
    /// </summary>
    internal int Port
    {
        get => (ushort)m_store.Number("select cast(value as integer) from settings where name = 'port'");
        set
        {
            lock (m_gate) m_store.Run("insert or replace into settings (name, value) values ('port', $0)", value);
        }
    }

    /// <summary>
    /// The version of the present content. Players who have logged in with another one are sent back to the title.
    /// </summary>
    public string AssetVersion { get; set; } = "";

    internal GameStore Store => m_store;

    public DateTimeOffset Now => m_clock.GetUtcNow();

    /// <summary>When the first player began; now if there is none.</summary>
    internal DateTimeOffset Beginning
    {
        get
        {
            lock (m_gate)
                return DateTimeOffset.FromUnixTimeSeconds(m_store.Number(
                    "select coalesce(min(created_at), $0) from players where created_at < $0",
                    Now.ToUnixTimeSeconds()));
        }
    }

    public Session? FindSession(string token)
    {
        lock (m_gate) return Accounts.Find(token);
    }

    /// <summary>The record of a battle, for whoever knows its name.</summary>
    public string? FindBattleText(string name)
    {
        lock (m_gate) return BattleTexts.Find(name);
    }

    /// <summary>Creates another token for the same session, to replace the one that the client has.</summary>
    public string RefreshToken(Session session)
    {
        lock (m_gate) return Accounts.Refresh(session, Now.ToUnixTimeSeconds());
    }

    /// <param name="session">The caller; null before the login.</param>
    /// <param name="requestId">The same each time a request is sent: it is carried out once and always gets the same
    /// reply.</param>
    public Answer Ask(RequestBasic request, Session? session, string? requestId = null)
    {
        try
        {
            return Transact(session?.Player, () => CarryOut(request, session, requestId));
        }
        catch (Refusal refusal)
        {
            return hosting.Answer.Refused(refusal, request);
        }
    }

    /// <summary>
    /// Changes a player like a rule, for tests and tools. The client gets the changes with the next reply.
    /// </summary>
    /// <param name="number">The player's number in the store.</param>
    public void Arrange(long number, Action<Call> change) => Transact(number, () =>
    {
        var player = Load(number);
        var call = new Call(this, player, Now);
        change(call);
        call.ApplyConsequences();
        return Save(player, isSent: false);
    });

    /// <summary>
    /// The players who have begun to play, the most recent one first, and whether they are playing in this run.
    /// </summary>
    public IReadOnlyList<(long Number, string Code, string Name, int Rank, bool IsPresent)> ListPlayers()
    {
        lock (m_gate)
            return
            [
                .. m_store.List("select id from players", row => row.GetInt64(0)).Select(Load)
                    .Where(player => player.IsStarted).OrderByDescending(player => player.Record.Value.LoginAt)
                    .Select(player => (player.Number, player.Code, player.Text.Value.name ?? "",
                        player.Experience.Value.level, Accounts.IsPresent(player.Number))),
            ];
    }

    /// <summary>
    /// Creates a new login for an account whose login was lost. Only the program that stores the players may do that.
    /// </summary>
    public (string Id, string Password) Reopen(long number) => Transact(number, () => Accounts.AddCredential(number));

    /// <summary>
    /// Deletes a player for good, with all logins and everything that other players see. Only the program that stores
    /// the players may do that.
    /// </summary>
    public void Delete(long number)
    {
        Transact(number, () =>
        {
            Forget(Load(number));
            Accounts.Close(number);
            m_store.MustLast = true;
            return true;
        });
        if (m_file is null) return;

        // Otherwise the player would come back with a copy.
        lock (m_gate) StoreCopy.Renew(m_store, m_file);
    }

    public void Dispose()
    {
        lock (m_gate)
        {
            if (m_file != null) StoreCopy.Keep(m_store, m_file);
            m_store.Dispose();
        }
    }

    /// <summary>Loads a player from the store. Rules only change the player who sends the request.</summary>
    internal PlayerState Load(long number)
    {
        if (m_players.TryGetValue(number, out var player)) return player;

        player =
            new PlayerState(number, Accounts.CodeOf(number) ?? throw Refusal.LoggedOut("this account was taken over"));
        var tables = player.Tables.ToDictionary(table => table.Kind);
        m_store.List("select kind, json from records where player = $0 order by rowid", row =>
        {
            // Another version of the game may have stored kinds that this one doesn't know. They stay in the store.
            tables.GetValueOrDefault(row.GetString(0))?.Restore(row.GetString(1));
            return true;
        }, number);
        return m_players[number] = player;
    }

    T Transact<T>(long? player, Func<T> work)
    {
        lock (m_gate)
        {
            using var transaction = m_store.Begin();
            try
            {
                var result = work();
                transaction.Commit();
                Trouble = null;
                return result;
            }
            catch (Exception failure)
            {
                if (failure is SqliteException trouble && GameStore.IsTroubleOfTheMachine(trouble))
                {
                    Trouble = trouble;
                    Handshakes.GiveBack();
                }
                // Changes in memory must not remain after a failed transaction.
                if (player is { } number) m_players.Remove(number);
                Accounts.ForgetSessions();
                throw;
            }
        }
    }

    Answer CarryOut(RequestBasic request, Session? session, string? requestId)
    {
        // Earlier requests are looked up before the player is loaded. The player may have been deleted by the very
        // request that is sent again.
        if (session is not null && requestId is not null
            && FindReply(session.Player, requestId, request.API) is { } known)
            return known;

        var player = session is null ? null : Load(session.Player);
        var answer = Answer(request, new Call(this, player, Now));
        if (player is not null && Save(player) && requestId is not null)
            KeepReply(player.Number, requestId, request.API, answer);
        return answer;
    }

    Answer Answer(RequestBasic request, Call call)
    {
        var rule = RuleBook.Find(request.API)
            ?? throw new InvalidOperationException($"there is no rule for {request.API}");
        if (request.IsRequiredAuthToken) call.BeginDay();
        byte[]? data = rule.Answer(request, call);
        if (request.IsRequiredAuthToken) call.ApplyConsequences();
        return hosting.Answer.Success(request.IsRequiredAuthToken ? ChangeSet.Of(call.Player) : null, data);
    }

    /// <param name="isSent">Whether the reply brings the changes to the client. Otherwise the next one does.</param>
    /// <returns>Whether there was anything to save.</returns>
    bool Save(PlayerState player, bool isSent = true)
    {
        if (player.IsGone)
        {
            Forget(player);
            return true;
        }

        bool hasChanges = false;
        foreach (var table in player.Tables)
        {
            foreach (var (name, json) in table.Changes)
            {
                hasChanges = true;
                if (json is null)
                    m_store.Run("delete from records where player = $0 and kind = $1 and name = $2", player.Number,
                        table.Kind, name);
                else
                    m_store.Run(
                        "insert into records (player, kind, name, json, sum) values ($0, $1, $2, $3, checksum($3))"
                            + " on conflict do update set json = excluded.json, sum = excluded.sum",
                        player.Number, table.Kind, name, json);
            }
            table.ForgetChanges(isSent);
        }
        if (hasChanges && player.IsStarted) Neighbours.ShowCard(player);
        return hasChanges;
    }

    void Forget(PlayerState player)
    {
        Neighbours.MoveOut(player.Code);
        m_store.Run("delete from records where player = $0", player.Number);
        m_store.Run("delete from battle_texts where player = $0", player.Number);
        m_store.Run("delete from replies where player = $0", player.Number);
        Links.Remove(player.Number);
        m_store.Run("delete from players where id = $0", player.Number);
        m_players.Remove(player.Number);
    }

    Answer? FindReply(long player, string requestId, string path)
    {
        var known = m_store.List("select path, body from replies where player = $0 and request = $1",
            row => (Path: row.GetString(0), Body: (byte[])row[1]), player, requestId);
        if (known is not [var reply]) return null;
        if (reply.Path != path) throw Refusal.Invalid($"the request id of {reply.Path} came again with {path}");
        if (reply.Body is []) throw Refusal.Invalid("this request was carried out a while ago");
        return new Answer(200, reply.Body);
    }

    void KeepReply(long player, string requestId, string path, Answer answer)
    {
        m_store.Run("insert into replies (player, request, path, body) values ($0, $1, $2, $3)", player, requestId,
            path, answer.Rest);
        const string oldest = "(select rowid from replies where player = $0 order by rowid desc limit 1 offset $1)";
        m_store.Run($"update replies set body = x'' where rowid = {oldest}", player, KeptReplies);
        m_store.Run($"delete from replies where rowid = {oldest}", player, KeptRequests);
    }
}
