namespace kvo.content.films;

/// <summary>A film as "films.txt" tells it. Places are those of a screen of 1280 x 720, times are beats.</summary>
/// <param name="Music">The story name of the piece that plays, whose bars the shots follow.</param>
sealed record Film(int Line, string Name, string Music, string Title)
{
    public List<Shot> Shots { get; } = [];
}

/// <param name="From">Where the camera looks from, and <paramref name="To"/> where it ends: a place and an enlargement.
/// </param>
sealed record Shot(int Line, int Bars, string Background, Spot From, Spot To)
{
    public List<Player> Players { get; } = [];
    public List<string> Words { get; } = [];
}

readonly record struct Spot(float X, float Y, float Scale = 1f);

/// <summary>Somebody or something in a shot, from back to front.</summary>
/// <param name="Role">What it does: the name of a movement, or "show", "hop", "fall" and "title".</param>
/// <param name="Beat">When it comes.</param>
sealed record Player(int Line, string Role, string Name, Spot From, Spot To, float Beat, bool IsMirrored);
