using System.Text;
using kvo.engine.system;

namespace kvo.client;

/// <summary>
/// One enciphered file for each kind, named by its number. Files are written beside the old ones and put in their
/// place; several that belong together change together, whenever the program is ended.
/// </summary>
public sealed class FileLocalDataRepository : ILocalDataRepository
{
    /// <summary>Stands for "all new files are complete": whoever finds it finishes the exchange.</summary>
    const string Marker = "complete";
    const string Next = ".next";

    /// <summary>A second copy of what is saved together: it holds the only key to the player's account.</summary>
    const string Second = ".second";
    const string Damaged = ".damaged";
    const string Old = ".old";

    /// <summary>Kinds whose file is there but couldn't be read when last asked for.</summary>
    readonly HashSet<cSaveUtl.SaveKind> m_unread = [];

    static string SaveDirectory => Path.Combine(GameHost.Running.Options.DataFolder, "Save");

    static bool IsExchangeUnfinished => File.Exists(Path.Combine(SaveDirectory, Marker));

    static Rijndael256 Cipher =>
        new(Encoding.UTF8.GetBytes(ClientSettings.SaveKey), Encoding.UTF8.GetBytes(ClientSettings.SaveVector));

    /// <summary>Finishes what an end of the program has interrupted.</summary>
    public void Initialize()
    {
        try
        {
            if (IsExchangeUnfinished) PutInPlace();
        }
        catch (Exception error) when (IsFileError(error)) { Log.Error(error, "unfinished saves"); }
    }

    public bool Save<T>(T value, cSaveUtl.SaveKind saveKind)
    {
        var path = PathOf(saveKind);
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

    /// <summary>
    /// All or none of them, and none when an old value couldn't be read: who believes that there is none mustn't
    /// replace it.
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
            // From here on the new values count, wherever they lie.
            Initialize();
            foreach (var (kind, _) in values) File.Copy(PathOf(kind), PathOf(kind) + Second, overwrite: true);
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
        var path = PathOf(saveKind);
        if (IsExchangeUnfinished && File.Exists(path + Next)) path += Next;
        m_unread.Remove(saveKind);
        byte[] content;
        try
        {
            if (!File.Exists(path)) return defaultValue;

            content = File.ReadAllBytes(path);
        }
        catch (Exception error) when (IsFileError(error))
        {
            // It may be readable again in a moment, and it may hold the only key to the player's account.
            Log.Error($"Failed to load local data. File: {path}\n Reason: {error.Message}");
            m_unread.Add(saveKind);
            return defaultValue;
        }
        var cipher = Cipher;
        try { return (T)ObjectGraph.Read(typeof(T), cipher.Decrypt(content)); }
        catch (InvalidDataException error)
        {
            Log.Error($"Failed to load local data. File: {path}\n Reason: {error.Message}");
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

    /// <summary>Lets values count as missing, and keeps their files under another name.</summary>
    public void SetAside(params cSaveUtl.SaveKind[] saveKinds)
    {
        try
        {
            foreach (var path in saveKinds.Select(PathOf).Where(File.Exists))
            {
                File.Move(path, path + Old, overwrite: true);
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
            return true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            Log.Error(error, "removing all saves");
            return false;
        }
    }

    /// <summary>Puts the second copy in the place of a damaged file, which is kept beside it.</summary>
    static bool TakeSecond(cSaveUtl.SaveKind saveKind)
    {
        var path = PathOf(saveKind);
        try
        {
            if (!File.Exists(path + Second)) return false;

            File.Move(path, path + Damaged, overwrite: true);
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
        foreach (var file in Directory.GetFiles(SaveDirectory, "*" + Next))
            File.Move(file, file[..^Next.Length], overwrite: true);
        File.Delete(Path.Combine(SaveDirectory, Marker));
    }

    static bool IsFileError(Exception error) => error is IOException or UnauthorizedAccessException;
}
