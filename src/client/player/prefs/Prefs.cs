using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace kvo.client.player;

/// <summary>
/// A few of the player's choices that the server keeps, so that they follow him from device to device: one JSON object for
/// each category. To change one, update it in place and send it with the front door's UpdatePrefs.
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

    /// <summary>As the server last confirmed it.</summary>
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

    public Prefs Update(string key, int value) => Set(key, value);
    public Prefs Update(string key, bool value) => Set(key, value);

    /// <summary>Keys that the text doesn't name stay. A text that is no JSON object changes nothing.</summary>
    public Prefs Update(string json)
    {
        try
        {
            if (JsonNode.Parse(json) is JsonObject table) Merge(table);
        }
        catch (JsonException error) { Log.Error($"preferences {Category}: {error.Message}"); }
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
        m_table[key] is JsonValue value && value.TryGetValue(out long number) ? unchecked((int)number)
        : m_table[key] is JsonValue small && small.TryGetValue(out int set) ? set
        : elseValue;

    public bool GetAsBool(string key, bool elseValue) => m_table[key] is JsonValue value && value.TryGetValue(out bool flag) ? flag : elseValue;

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

public sealed class HomePrefs : Prefs
{
    const string FavoriteUnit = "fav_unit_card";

    public override string Category => Category_HomeFavorite;

    /// <summary>The card of the unit that stands in the home; 0 when the player hasn't chosen.</summary>
    public int FavoriteUnitCardId => GetAsInt(FavoriteUnit, 0);

    public void SetFavoriteUnitCard(int cardId) => Update(FavoriteUnit, cardId);
}

/// <summary>Reserved: the options stay on the device.</summary>
public sealed class GameOptionPrefs : Prefs
{
    public override string Category => Category_GameOption;
}

/// <summary>Which guides the player has seen.</summary>
public sealed class TutorialPrefs : Prefs
{
    public override string Category => Category_Tutorial;

    public bool IsBrowsing(string key) => GetAsBool(key, false);
    public Prefs UpdateBrowsing(string key, bool isBrowsing) => Update(key, isBrowsing);
}

/// <summary>Which panels were shown as complete.</summary>
public sealed class BeginnerPanelMissionPrefs : Prefs
{
    public override string Category => Category_BeginnerPanelMissionComplete;

    public bool IsDisplayed(string key) => GetAsBool(key, false);
    public Prefs UpdateDisplayed(string key, bool isDisplayed) => Update(key, isDisplayed);
}
