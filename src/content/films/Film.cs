namespace kvo.content.films;

/// <summary>A film from "films.txt". Places are on a screen of 1280 x 720, times are in beats.</summary>
/// <param name="Music">The name of the music, whose bars the shots follow.</param>
sealed record Film(ContentPlace Place, string Name, string Music, string Title)
{
    public List<Shot> Shots { get; } = [];
}

/// <param name="From">The first view of the camera, and <paramref name="To"/> the last one: a place and an
/// enlargement.</param>
sealed record Shot(ContentPlace Place, int Bars, string Background, Spot From, Spot To)
{
    public List<Player> Players { get; } = [];
    public List<string> Words { get; } = [];
}

readonly record struct Spot(float X, float Y, float Scale = 1f);

/// <summary>A figure or a thing in a shot.</summary>
/// <param name="Role">The name of a movement, or "show", "hop", "fall" and "title".</param>
/// <param name="Beat">The time of its appearance.</param>
sealed record Player(ContentPlace Place, string Role, string Name, Spot From, Spot To, float Beat, bool IsMirrored);
