using kvo.engine.loop;
using Microsoft.Data.Sqlite;

namespace kvo.server.store;

/// <summary>
/// The players as they were when the game last ended well, and the time before that. When their file is damaged or
/// empty, as after a power cut, it is put aside, and the newest sound copy takes its place.
/// </summary>
static class StoreCopy
{
    /// <summary>No store is smaller. SQLite would take what is left of a file for a new one.</summary>
    const int SmallestStore = 512;

    /// <summary>
    /// What SQLite calls troubles of the machine: no rights, in use, no memory, read-only, a failing disk, a full one,
    /// a folder that isn't there. Any other failure while a store is opened and checked comes from damage.
    /// </summary>
    static readonly int[] TroublesOfTheMachine = [3, 5, 6, 7, 8, 10, 13, 14, 23];

    /// <summary>A damaged head may say of any file that nobody can write it.</summary>
    const int ReadOnly = 8;

    /// <summary>The file and those that belong to it.</summary>
    static readonly string[] Parts = ["", "-wal", "-shm"];

    public static GameStore Open(string file, out StoreRescue rescue)
    {
        // SQLite takes its log away at an orderly end.
        bool isAfterCrash = File.Exists(file + "-wal");
        string[] copies = [.. CopiesOf(file).Where(File.Exists)];
        rescue = StoreRescue.None;
        if (copies is [] && !HasContent(file)) return new GameStore(file);
        if (OpenIfSound(file) is { } store)
        {
            // Whoever never ends the game in an orderly way needs a copy as well.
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
    /// Copies the players for a day on which their file is damaged. A damaged store never replaces a good copy, and a
    /// full disk is no reason to fail: the players themselves are stored already.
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
        catch (SqliteException failure) when (!TroublesOfTheMachine.Contains(failure.SqliteErrorCode)
            || failure.SqliteErrorCode == ReadOnly && CanWrite(file))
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

    /// <summary>Gives a damaged file another name, under which it stays.</summary>
    static void SetAside(string file)
    {
        string name = $"{file}.damaged";
        for (int i = 2; File.Exists(name); i++) name = $"{file}.damaged{i}";
        foreach (string part in Parts)
            if (File.Exists(file + part)) File.Move(file + part, name + part);
    }
}
