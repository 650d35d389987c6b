using System.Text;
using kvo.engine.system;

namespace kvo.client;

/// <summary>
/// Stores each kind of value in one encrypted file, named by its number. New files are written beside the old ones and
/// then replace them. Several that belong together change together, even if the program ends in between.
/// </summary>
public sealed class FileLocalDataRepository : ILocalDataRepository
{
    /// <summary>
    /// A file with this name says that all new files are complete. When it exists at the next start, they replace the
    /// old ones.
    /// </summary>
    const string Marker = "complete";
    const string Next = ".next";

    /// <summary>
    /// The ending of a second copy of values that are saved together, because they hold the only key to the player's
    /// account.
    /// </summary>
    const string Second = ".second";
    const string Damaged = ".damaged";
    const string Old = ".old";

    /// <summary>The kinds whose file exists but couldn't be read when it was last needed.</summary>
    readonly HashSet<cSaveUtl.SaveKind> m_unread = [];

    /// <summary>
    /// Values that couldn't be written, for example because the disk is full. They count until the game ends, because
    /// screens read back what they have stored: otherwise another team than the chosen one would go into battle.
    /// </summary>
    readonly Dictionary<cSaveUtl.SaveKind, byte[]> m_unwritten = [];

    static string SaveDirectory => Path.Combine(GameHost.Running.Options.DataFolder, "Save");

    static bool IsExchangeUnfinished => File.Exists(Path.Combine(SaveDirectory, Marker));

    static Rijndael256 Cipher =>
        new(Encoding.UTF8.GetBytes(ClientSettings.SaveKey), Encoding.UTF8.GetBytes(ClientSettings.SaveVector));

    /// <summary>Finishes a replacement of files that was interrupted by the end of the program.</summary>
    public void Initialize()
    {
        try
        {
            if (IsExchangeUnfinished) PutInPlace();
        }
        catch (Exception error) when (IsFileError(error)) { Log.Error(error, "unfinished saves"); }
    }

    /// <summary>
    /// Stores a value, but not after the old one couldn't be read: the new one may be based on the default then, such
    /// as a list of kept places with a single entry.
    /// </summary>
    public bool Save<T>(T value, cSaveUtl.SaveKind saveKind)
    {
        if (IsLocked(saveKind))
        {
            Log.Error($"{saveKind} isn't stored, because the old value couldn't be read.");
            return false;
        }
        m_unwritten.Remove(saveKind);
        if (Save(value, PathOf(saveKind))) return true;

        if (value != null) m_unwritten[saveKind] = ObjectGraph.Write(value);
        GameHost.AtEnd(m_unwritten.Clear);
        return false;
    }

    /// <summary>
    /// Stores all values or none of them. None is stored when an old value couldn't be read, because it must not be
    /// replaced by mistake.
    /// </summary>
    public bool SaveTogether(params (cSaveUtl.SaveKind Kind, string Value)[] values)
    {
        try
        {
            if (IsExchangeUnfinished) PutInPlace();
            if (IsLocked([.. values.Select(static entry => entry.Kind)]))
                throw new IOException("The old values can't be read.");

            foreach (var (kind, value) in values) AtomicFile.Write(PathOf(kind) + Next, Encipher(value));
            AtomicFile.Write(Path.Combine(SaveDirectory, Marker), []);
            // From now on the new values count, wherever their files are.
            Initialize();
            foreach (var (kind, value) in values) Save(value, PathOf(kind) + Second);
            return true;
        }
        catch (Exception error) when (IsFileError(error) || error is ArgumentException)
        {
            Log.Error($"Failed to save local data. File: {SaveDirectory}\n Reason: {error.Message}");
            return false;
        }
    }

    public T? Load<T>(cSaveUtl.SaveKind saveKind, T? defaultValue)
    {
        if (m_unwritten.TryGetValue(saveKind, out var kept)) return (T)ObjectGraph.Read(typeof(T), kept);

        var path = PathOf(saveKind);
        bool isNext = IsExchangeUnfinished && File.Exists(path + Next);
        if (isNext) path += Next;
        m_unread.Remove(saveKind);
        byte[] content;
        try
        {
            if (!File.Exists(path) && !TakeSecond(saveKind)) return defaultValue;

            content = File.ReadAllBytes(path);
        }
        catch (Exception error) when (IsFileError(error))
        {
            // The file may be readable later, and it may hold the only key to the player's account.
            Log.Error($"Failed to load local data. File: {path}\n Reason: {error.Message}");
            m_unread.Add(saveKind);
            return defaultValue;
        }
        var cipher = Cipher;
        try { return (T)ObjectGraph.Read(typeof(T), cipher.Decrypt(content)); }
        catch (InvalidDataException error)
        {
            Log.Error($"Failed to load local data. File: {path}\n Reason: {error.Message}");
            if (isNext)
            {
                // The next start gives up the whole exchange, so the older files are still needed.
                m_unread.Add(saveKind);
                return defaultValue;
            }
            if (TakeSecond(saveKind)) return Load(saveKind, defaultValue);

            Remove(saveKind);
            return defaultValue;
        }
    }

    public bool IsLocked(params cSaveUtl.SaveKind[] saveKinds) => saveKinds.Any(m_unread.Contains);

    public bool Exists(cSaveUtl.SaveKind saveKind) => File.Exists(PathOf(saveKind));

    public bool Remove(cSaveUtl.SaveKind saveKind)
    {
        var path = PathOf(saveKind);
        try
        {
            if (!File.Exists(path)) return false;

            File.Delete(path);
            File.Delete(path + Second);
            return true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            Log.Error($"Failed to remove local data. File: {path}\n Reason: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Lets values count as missing. Their files are kept under another name, which is the same for all of them, beside
    /// those that were set aside earlier.
    /// </summary>
    public void SetAside(params cSaveUtl.SaveKind[] saveKinds)
    {
        try
        {
            // New values that count already may still be in files of their own.
            if (IsExchangeUnfinished) PutInPlace();
            string[] paths = [.. saveKinds.Select(PathOf)];
            string name = Old;
            for (int i = 2; Array.Exists(paths, path => File.Exists(path + name)); i++) name = $"{Old}{i}";
            foreach (string path in paths.Where(File.Exists))
            {
                File.Move(path, path + name);
                File.Delete(path + Second);
            }
        }
        catch (Exception error) when (IsFileError(error)) { Log.Error(error, "setting saves aside"); }
    }

    public bool RemoveAll()
    {
        try
        {
            if (Directory.Exists(SaveDirectory)) Directory.Delete(SaveDirectory, recursive: true);
            m_unread.Clear();
            m_unwritten.Clear();
            return true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            Log.Error(error, "removing all saves");
            return false;
        }
    }

    static bool Save<T>(T value, string path)
    {
        try
        {
            AtomicFile.Write(path, Encipher(value));
            return true;
        }
        catch (Exception error) when (IsFileError(error) || error is ArgumentException)
        {
            Log.Error($"Failed to save local data. File: {path}\n Reason: {error.Message}");
            return false;
        }
    }

    /// <summary>Replaces a damaged or missing file by its second copy. The damaged one is kept beside it.</summary>
    static bool TakeSecond(cSaveUtl.SaveKind saveKind)
    {
        var path = PathOf(saveKind);
        try
        {
            if (!File.Exists(path + Second)) return false;

            if (File.Exists(path)) File.Move(path, path + Damaged, overwrite: true);
            File.Move(path + Second, path);
            return true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            Log.Error(error, "taking the second copy of a save");
            return false;
        }
    }

    static string PathOf(cSaveUtl.SaveKind saveKind) => Path.Combine(SaveDirectory, $"{(int)saveKind}");

    static byte[] Encipher<T>(T value) =>
        Cipher.Encrypt(ObjectGraph.Write(value ?? throw new ArgumentNullException(nameof(value))));

    static void PutInPlace()
    {
        if (GiveUpIfDamaged()) return;

        foreach (var file in Directory.GetFiles(SaveDirectory, "*" + Next))
            AtomicFile.Replace(file[..^Next.Length], file);
        File.Delete(Path.Combine(SaveDirectory, Marker));
    }

    /// <summary>
    /// Gives up an exchange if one of its new files is damaged. Other new files may be in place already, so all values
    /// come from their second copies then, which belong together. Without these, the files in place stay.
    /// </summary>
    static bool GiveUpIfDamaged()
    {
        if (Directory.GetFiles(SaveDirectory, "*" + Next).All(IsIntact)) return false;

        Log.Error("New saves are damaged. The values that were saved before them are used.");
        var seconds = Directory.GetFiles(SaveDirectory, "*" + Second);
        if (seconds.All(IsIntact))
            foreach (var file in seconds) AtomicFile.Write(file[..^Second.Length], File.ReadAllBytes(file));
        File.Delete(Path.Combine(SaveDirectory, Marker));
        return true;
    }

    /// <summary>Whether a file holds a text, as all values do that are saved together.</summary>
    static bool IsIntact(string path)
    {
        try { return ObjectGraph.Read(typeof(string), Cipher.Decrypt(File.ReadAllBytes(path))) is string; }
        catch (InvalidDataException) { return false; }
    }

    static bool IsFileError(Exception error) => error is IOException or UnauthorizedAccessException;
}
