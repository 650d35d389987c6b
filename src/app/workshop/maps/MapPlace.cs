using System.Numerics;

namespace kvo.app.workshop.maps;

/// <summary>A place on a map, with all positions in its files. Circles and roads are in two files.</summary>
/// <param name="kind">The word before it in its file, such as "near" or "prop".</param>
sealed class MapPlace(string kind, Vector2 pixel)
{
    readonly List<(string[] Line, int Piece)> m_spots = [];

    /// <summary>From the upper left corner of the map. Handles change it.</summary>
    public Vector2 Pixel = pixel;

    public string Kind => kind;

    public string Text => $"{MathF.Round(Pixel.X)},{MathF.Round(Pixel.Y)}";

    /// <summary>Adds a part of a line that contains this place.</summary>
    public void AddSpot(string[] line, int piece) => m_spots.Add((line, piece));

    public void Write()
    {
        foreach (var (line, piece) in m_spots) line[piece] = Text;
    }
}
