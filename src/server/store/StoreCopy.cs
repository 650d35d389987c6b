using kvo.engine.loop;
using Microsoft.Data.Sqlite;

namespace kvo.server.store;

/// <summary>
/// The players as they were when the game last ended well. A file that is damaged later is put aside, and the copy
/// takes its place.
/// </summary>
static class StoreCopy
{
    const int Corrupt = 11, NotADatabase = 26; // SQLITE_CORRUPT, SQLITE_NOTADB

    /// <summary>The file and those that belong to it.</summary>
    static readonly string[] Parts = ["", "-wal", "-shm"];

    public static void MendIfDamaged(string file)
    {
        if (!File.Exists(file) || IsSound(file)) return;

        Log.Warning($"{file} is damaged. It is kept beside, and the copy from the last end of the game is used.");
        foreach (string part in Parts)
            if (File.Exists(file + part)) File.Move(file + part, $"{file}{part}.damaged", overwrite: true);
        if (File.Exists(CopyOf(file))) File.Copy(CopyOf(file), file);
    }

    public static void Keep(GameStore store, string file)
    {
        string next = CopyOf(file) + ".next";
        File.Delete(next);
        store.Run("vacuum into $0", next);
        File.Move(next, CopyOf(file), overwrite: true);
    }

    static string CopyOf(string file) => file + ".good";

    static bool IsSound(string file)
    {
        try
        {
            using var connection = new SqliteConnection(
                new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            using var check = connection.CreateCommand();
            check.CommandText = "pragma quick_check(1)";
            return check.ExecuteScalar() is "ok";
        }
        catch (SqliteException failure) { return failure.SqliteErrorCode is not (Corrupt or NotADatabase); }
    }
}
