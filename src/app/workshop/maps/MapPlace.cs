using System.Globalization;
using System.Numerics;

namespace kvo.app.workshop.maps;

/// <summary>A place of a map, and where its files tell it: circles and roads stand in two of them.</summary>
/// <param name="kind">The word before it in its file, such as "near" or "prop".</param>
sealed class MapPlace(string kind, Vector2 pixel)
{
    readonly List<(string[] Line, int Piece)> m_spots = [];

    /// <summary>From the upper left corner of the map. Handles write into it.</summary>
    public Vector2 Pixel = pixel;

    public string Kind => kind;

    public string Text => string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(Pixel.X)},{MathF.Round(Pixel.Y)}");

    /// <summary>A piece of a line that holds this place.</summary>
    public void AddSpot(string[] line, int piece) => m_spots.Add((line, piece));

    public void Write()
    {
        foreach (var (line, piece) in m_spots) line[piece] = Text;
    }
}
