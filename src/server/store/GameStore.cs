using System.IO.Hashing;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace kvo.server.store;

/// <summary>
/// Everything that has to be kept, in one SQLite file. Each request runs in one transaction, so a process that ends in
/// the middle leaves nothing incomplete. Only one thread and one process can use it at a time, because another one
/// wouldn't notice the changes.
/// </summary>
public sealed class GameStore : IDisposable
{
    const int Version = 2;

    /// <summary>
    /// How long to wait for the file, because the game may be started again while it is still ending.
    /// </summary>
    const int SecondsToWait = 3;

    const int InUse = 5; // SQLITE_BUSY
    internal const int ReadOnly = 8; // SQLITE_READONLY
    const int Corrupt = 11; // SQLITE_CORRUPT
    const int Full = 13; // SQLITE_FULL

    /// <summary>
    /// SQLite's error codes for problems of the machine: no rights, in use, no memory, read-only, a failing disk, a
    /// full disk, a missing folder. All other errors while a store is opened and checked are caused by damage.
    /// </summary>
    static readonly int[] TroublesOfTheMachine = [3, InUse, 6, 7, ReadOnly, 10, Full, 14, 23];

    /// <summary>The tables whose texts have a checksum, because the game can't continue with a damaged one.</summary>
    static readonly string[] SummedTables = ["records", "cards"];

    readonly SqliteConnection m_connection;
    readonly Dictionary<string, SqliteCommand> m_commands = [];

    /// <param name="file">The file of the store; ":memory:" forgets everything at the end.</param>
    public GameStore(string file)
    {
        m_connection =
            new SqliteConnection(new SqliteConnectionStringBuilder
            {
                DataSource = file, Pooling = false,
                DefaultTimeout = SecondsToWait
            }.ToString());
        m_connection.Open();
        m_connection.CreateFunction("checksum", static (byte[] text) => (long)Crc32.HashToUInt32(text),
            isDeterministic: true);
        try
        {
            // After an interrupted game, SQLite would call a file without the right to write an error of the disk.
            ThrowIfReadOnly(file);
            Run("pragma locking_mode = exclusive");
            Run("pragma journal_mode = wal");
            Run("pragma synchronous = normal");
            Prepare(file);
            // Only now SQLite has read whether the store itself forbids changes.
            ThrowIfReadOnly(file);
        }
        catch (Exception failure)
        {
            Dispose();
            if (failure is SqliteException { SqliteErrorCode: InUse })
                throw new StoreInUseException($"{file} is in use: the game runs already.", failure);
            throw;
        }
    }

    /// <summary>Whether the store itself is sound, but the machine can't read or write it at the moment.</summary>
    public static bool IsTroubleOfTheMachine(SqliteException failure) =>
        TroublesOfTheMachine.Contains(failure.SqliteErrorCode);

    /// <summary>
    /// Set it for changes that have to survive even a power failure right after the transaction. All others may lose
    /// the last seconds then, which makes every request faster.
    /// </summary>
    public bool MustLast { get; set; }

    /// <summary>
    /// Whether a transaction is open. SQLite ends it by itself in some cases, for example when the disk is full.
    /// </summary>
    internal bool IsInTransaction => raw.sqlite3_get_autocommit(m_connection.Handle) == 0;

    internal void Flush()
    {
        if (!MustLast) return;

        MustLast = false;
        Number("pragma wal_checkpoint(full)");
    }

    /// <summary>
    /// Whether the file is undamaged. SQLite only checks its pages; damaged texts are found by the checksums.
    /// </summary>
    public bool IsSound() => Find("pragma integrity_check(1)", static row => row.GetString(0)) == "ok"
        && SummedTables.All(table => Number($"select count(*) from {table} where sum <> checksum(json)") == 0);

    /// <summary>Begins a transaction. Changes that aren't committed are undone when it is disposed of.</summary>
    public StoreTransaction Begin() => new(this);

    /// <summary>Runs a statement with the values for $0, $1 and so on, and tells how many rows it changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteNonQuery();

    public List<T> List<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        var rows = new List<T>();
        using var reader = Command(sql, values).ExecuteReader();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>Reads the first row of a query; null when there is none.</summary>
    public T? Find<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values) where T : class
    {
        using var reader = Command(sql, values).ExecuteReader();
        return reader.Read() ? read(reader) : null;
    }

    public long Number(string sql, params ReadOnlySpan<object?> values) =>
        Convert.ToInt64(Command(sql, values).ExecuteScalar() ?? 0L);

    public void Dispose()
    {
        foreach (var command in m_commands.Values) command.Dispose();
        m_connection.Dispose();
    }

    /// <summary>If the store can't be written, this is reported at the start and not after the first battle.</summary>
    void ThrowIfReadOnly(string file)
    {
        if (raw.sqlite3_db_readonly(m_connection.Handle, "main") == 1)
            throw new SqliteException($"{file} can't be written", ReadOnly);
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        if (!m_commands.TryGetValue(sql, out var command))
        {
            command = m_connection.CreateCommand();
            command.CommandText = sql;
            for (int i = 0; i < values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = $"${i}" });
            m_commands[sql] = command;
        }
        for (int i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }

    void Prepare(string file)
    {
        long version = Number("pragma user_version");
        if (version == Version) return;
        // The mark is stored twice in the head of the file, so that a damaged file isn't mistaken for that of another
        // program.
        if (Number("pragma application_id") == Version)
            throw new SqliteException($"the version is damaged: {version}", Corrupt);
        if (version is not (0 or 1))
            throw new NewerStoreException(
                $"{file} has version {version}; this game reads versions up to {Version}.");

        using var transaction = Begin();
        if (version == 1) AddSums();
        else
            foreach (string statement in Schema.Split(';',
                StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                Run(statement);
        Run($"pragma application_id = {Version}");
        Run($"pragma user_version = {Version}");
        transaction.Commit();
    }

    void AddSums()
    {
        foreach (string table in SummedTables)
        {
            if (Number($"select count(*) from {table} where not json_valid(json)") > 0)
                throw new SqliteException($"a text in {table} is damaged", Corrupt);

            Run($"alter table {table} add column sum integer not null default 0");
            Run($"update {table} set sum = checksum(json)");
        }
    }

    const string Schema = """
        create table settings (name text primary key, value blob) without rowid;

        create table players (id integer primary key, code text not null unique, created_at integer not null);
        create table credentials (
            id text primary key, player integer not null, salt blob not null, hash blob not null) without rowid;
        create table sessions (
            token blob primary key, player integer not null, credential text not null,
            number text not null, opened_at integer not null) without rowid;
        create table links (
            player integer primary key, salt blob not null, hash blob not null, expires_at integer not null);

        create table records (
            player integer not null, kind text not null, name text not null, json text not null, sum integer not null,
            unique (player, kind, name));
        create table replies (
            player integer not null, request text not null, path text not null, body blob not null,
            unique (player, request));

        create table battle_texts (
            name text primary key, player integer not null, created_at integer not null, text text not null);

        create table cards (
            code text primary key, rank integer not null, login_at integer not null, json text not null,
            sum integer not null) without rowid;
        create table follows (
            follower text not null, followed text not null, at integer not null,
            primary key (follower, followed)) without rowid;
        create index followers on follows (followed);
        """;
}
