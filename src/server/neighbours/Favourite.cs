using System.Text.Json;

namespace kvo.server.neighbours;

/// <summary>The unit that a player has chosen for the home, from the player's preferences.</summary>
static class Favourite
{
    public static int CardIn(string? preferences)
    {
        if (string.IsNullOrEmpty(preferences)) return 0;

        using var json = JsonDocument.Parse(preferences);
        return json.RootElement.TryGetProperty("fav_unit_card", out var card) && card.ValueKind == JsonValueKind.Number
            && card.TryGetInt32(out int number) ? number : 0;
    }
}
