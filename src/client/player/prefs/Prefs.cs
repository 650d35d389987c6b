using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace kvo.client.player;

/// <summary>
/// Preferences that the server keeps, so that they follow the player from machine to machine. Each category is one
/// JSON object. To change a value, update the object and send it with <c>ServerAccessManager.UpdatePrefs</c>. A new
/// category needs a class like this one, a line in <see cref="Create"/> and an entry in <see
/// cref="UserData.AllPrefs"/>.
/// </summary>
public class Prefs
{
    public const string Category_HomeFavorite = "home_favorite";
    public const string Category_GameOption = "game_option";
    public const string Category_Tutorial = "tutorial_browsing";
    public const string Category_BeginnerPanelMissionComplete = "beginner_panel_mission_complete";

    static readonly JsonSerializerOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly JsonObject m_table = [];
    JsonObject m_prevTable = [];

    public virtual string? Category => null;
    public string OwnerDomain => "player";
    public string OwnerId => "@me";

    /// <summary>The preferences that the server confirmed last.</summary>
    public string CommittedJson => m_prevTable.ToJsonString(Compact);

    public static Prefs Create(string? category, string? json)
    {
        Prefs prefs = category switch
        {
            Category_HomeFavorite => new HomePrefs(),
            Category_GameOption => new GameOptionPrefs(),
            Category_Tutorial => new TutorialPrefs(),
            Category_BeginnerPanelMissionComplete => new BeginnerPanelMissionPrefs(),
            _ => new Prefs(),
        };
        if (!string.IsNullOrEmpty(json)) prefs.Update(json).Commit();
        return prefs;
    }

    public Prefs Update(string key, int value) => Set(key, (long)value);
    public Prefs Update(string key, bool value) => Set(key, value);

    /// <summary>
    /// Reads preferences from a text. Keys that it doesn't contain stay unchanged; a text that isn't a JSON object
    /// changes nothing.
    /// </summary>
    public Prefs Update(string json)
    {
        try
        {
            if (JsonNode.Parse(json) is JsonObject table) Merge(table);
        }
        // An object that contains the same key twice only fails when it is read.
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Error($"preferences {Category}: {error.Message}");
        }
        return this;
    }

    public Prefs Update(Prefs prefs)
    {
        Merge(prefs.m_table);
        return this;
    }

    public void Commit() => m_prevTable = (JsonObject)m_table.DeepClone();

    public string ToJson() => m_table.ToJsonString(Compact);

    public int GetAsInt(string key, int elseValue) =>
        m_table[key] is JsonValue value && value.TryGetValue(out long number) ? unchecked((int)number) : elseValue;

    public bool GetAsBool(string key, bool elseValue) =>
        m_table[key] is JsonValue value && value.TryGetValue(out bool flag) ? flag : elseValue;

    void Merge(JsonObject table)
    {
        foreach (var (key, value) in table.ToArray()) Set(key, value?.DeepClone());
    }

    Prefs Set(string key, JsonNode? value)
    {
        m_table[key] = value;
        return this;
    }
}
