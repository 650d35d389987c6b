using kvo.engine.loop;
using Microsoft.Data.Sqlite;

namespace kvo.server.store;

/// <summary>
/// Copies of the players from the last two times when the game ended properly. When the players' file is damaged or
/// empty, for example after a power failure, it is renamed, and the newest undamaged copy replaces it.
/// </summary>
static class StoreCopy
{
    /// <summary>No store is smaller. SQLite would treat the rest of a damaged file as a new one.</summary>
    const int SmallestStore = 512;

    /// <summary>The endings of the file and of those that belong to it.</summary>
    static readonly string[] Parts = ["", "-wal", "-shm"];

    public static GameStore Open(string file, out StoreRescue rescue)
    {
        // SQLite deletes its log when the game ends properly.
        bool isAfterCrash = File.Exists(file + "-wal");
        string[] copies = [.. CopiesOf(file).Where(File.Exists)];
        rescue = StoreRescue.None;
        if (copies is [] && !HasContent(file)) return new GameStore(file);
        if (OpenIfSound(file) is { } store)
        {
            // Players who never end the game properly need a copy as well.
            if (isAfterCrash) Keep(store, file);
            return store;
        }

        Log.Warning($"{file} is damaged or missing. What is left of it stays beside the newest sound copy.");
        SetAside(file);
        rescue = StoreRescue.FromCopy;
        foreach (string copy in copies)
        {
            File.Copy(copy, file);
            if (OpenIfSound(file) is { } saved) return saved;

            File.Delete(file);
            SetAside(copy);
        }
        Log.Warning($"No copy of {file} can be read. All players begin anew.");
        rescue = StoreRescue.Lost;
        return new GameStore(file);
    }

    /// <summary>
    /// Copies the players. A damaged store never replaces a good copy, and a full disk is no error, because the
    /// players themselves are stored already.
    /// </summary>
    public static void Keep(GameStore store, string file)
    {
        var (newest, older) = (CopiesOf(file)[0], CopiesOf(file)[1]);
        string next = newest + ".next";
        try
        {
            File.Delete(next);
            store.Run("vacuum into $0", next);
            using (var copy = OpenIfSound(next))
                if (copy is null) return;

            using (var content = File.OpenHandle(next, access: FileAccess.ReadWrite))
                RandomAccess.FlushToDisk(content);
            if (File.Exists(newest)) File.Move(newest, older, overwrite: true);
            File.Move(next, newest);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The players weren't copied: {failure.Message}");
        }
    }

    /// <summary>Replaces all copies, so that none has what was deleted.</summary>
    public static void Renew(GameStore store, string file)
    {
        foreach (string _ in CopiesOf(file)) Keep(store, file);
    }

    /// <summary>The copies, the newest one first.</summary>
    static string[] CopiesOf(string file) => [file + ".good", file + ".older"];

    static bool HasContent(string file) => File.Exists(file) && new FileInfo(file).Length >= SmallestStore;

    static GameStore? OpenIfSound(string file)
    {
        if (!HasContent(file)) return null;

        GameStore? store = null;
        try
        {
            store = new GameStore(file);
            if (store.IsSound()) return store;
        }
        // A file with a damaged head also counts as read-only.
        catch (SqliteException failure) when (!GameStore.IsTroubleOfTheMachine(failure)
            || failure.SqliteErrorCode == GameStore.ReadOnly && CanWrite(file))
        {
            Log.Warning($"{file}: {failure.Message}");
        }
        store?.Dispose();
        return null;
    }

    static bool CanWrite(string file)
    {
        try
        {
            File.OpenHandle(file, access: FileAccess.Write).Dispose();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>Renames a damaged file, so that it is kept.</summary>
    static void SetAside(string file)
    {
        string name = $"{file}.damaged";
        for (int i = 2; File.Exists(name); i++) name = $"{file}.damaged{i}";
        foreach (string part in Parts)
            if (File.Exists(file + part)) File.Move(file + part, name + part);
    }
}
