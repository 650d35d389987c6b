namespace kvo.content.art.figures;

/// <summary>
/// The figure at a frame. Pieces that aren't named are at rest; "all" is the whole figure round its ground point.
/// </summary>
public sealed record EnemyKey(int Frame)
{
    public Dictionary<string, PieceMove> Moves { get; } = [];
    public float Wide { get; set; } = 1f;
    public float Grow { get; set; } = 1f;
    public float Fade { get; set; } = 1f;
    public bool IsHurt { get; set; }

    /// <summary>Whether the figure is under the ground, so that only the mound shows.</summary>
    public bool IsUnderground { get; set; }

    /// <summary>Whether three clouds rise from here on.</summary>
    public bool HasPuffs { get; set; }

    /// <summary>Whether a clip that doesn't end repeats what comes from here on.</summary>
    public bool IsLoopStart { get; set; }

    /// <summary>A colour that lies over the figure, as before it bursts.</summary>
    public string? Veil { get; set; }

    /// <summary>The effect of a blow that falls here, or none.</summary>
    public string? Effect { get; set; }
}
