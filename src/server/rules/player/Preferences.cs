namespace kvo.server.rules.player;

/// <summary>The categories of preferences. They are kept for each player.</summary>
static class Preferences
{
    public const int MaxLength = 10_000;

    static readonly string[] Names =
        ["home_favorite", "game_option", "tutorial_browsing", "beginner_panel_mission_complete"];

    public static void Check(string? domain, string? owner, string? name)
    {
        if (domain != "player" || owner != "@me" || !Names.Contains(name)) throw Refusal.Because("UNDEFINED_PREFS");
    }
}
