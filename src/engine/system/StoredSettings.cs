using System.Text;
using System.Text.Json;
using kvo.engine.formats;

namespace kvo.engine.system;

/// <summary>
/// Whole numbers by key that are kept between runs, for values that are too small for their own file.
/// </summary>
public sealed class StoredSettings
{
    readonly string m_path;
    readonly OrderedDictionary<string, object?> m_values;
    bool m_isChanged;

    public StoredSettings(string path)
    {
        m_path = path;
        m_values = Read(path);
    }

    /// <summary>
    /// Reads a number; <paramref name="missing"/> stands in for one that isn't there or was stored as something else.
    /// </summary>
    public int Get(string key, int missing = 0) =>
        m_values.GetValueOrDefault(key) is long and >= int.MinValue and <= int.MaxValue and var value
        ? (int)value : missing;

    public void Set(string key, int value)
    {
        m_values[key] = (long)value;
        m_isChanged = true;
    }

    /// <summary>
    /// Writes the settings to the disk. The host does this at its end; call it earlier for important values.
    /// </summary>
    public void Save()
    {
        if (!m_isChanged) return;

        try
        {
            AtomicFile.Write(m_path, Encoding.UTF8.GetBytes(JsonTree.Write(m_values)));
            m_isChanged = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, "saving settings");
        }
    }

    static OrderedDictionary<string, object?> Read(string path)
    {
        try
        {
            if (File.Exists(path) && JsonTree.Read(File.ReadAllText(path)) is OrderedDictionary<string, object?> values)
                return values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error(error, "reading settings");
        }
        return [];
    }
}
