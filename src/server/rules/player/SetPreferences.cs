/*
 * Stores one preference for the player, after checking its owner, its name and that its payload is
 * a JSON object.
 */
using System.Text.Json;
using kvo.api;

namespace kvo.server.rules.player;

sealed class SetPreferences : Rule<KvoSetPrefsRequest, SetPrefsResponse200Data>
{
    protected override SetPrefsResponse200Data Answer(KvoSetPrefsRequest request, Call call)
    {
        Preferences.Check(request.owner_domain, request.owner_id, request.prefs_name);
        if (!IsObject(request.payload ?? "")) throw Refusal.Because("CONTENTS_JSON_PARSE_ERROR");

        return new SetPrefsResponse200Data(call.Player.Preferences.Put(
            new Prefs(request.prefs_name, request.owner_domain, request.owner_id, request.payload)));
    }

    /// <summary>
    /// The length is checked before parsing, so a long text never reaches the parser. Arrays, plain
    /// values and broken JSON all give false, and Answer refuses them with the same reason.
    /// </summary>
    static bool IsObject(string json)
    {
        if (json.Length > Preferences.MaxLength) return false;
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
