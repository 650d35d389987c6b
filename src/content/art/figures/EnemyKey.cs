namespace kvo.content.art.figures;

/// <summary>
/// The pose of the figure at a frame. Pieces that aren't named are at rest; "all" is the whole figure around its
/// ground point.
/// </summary>
public sealed record EnemyKey(int Frame)
{
    public Dictionary<string, PieceMove> Moves { get; } = [];
    public float Wide { get; set; } = 1f;
    public float Grow { get; set; } = 1f;
    public float Fade { get; set; } = 1f;
    public bool IsHurt { get; set; }

    /// <summary>Whether the figure is under the ground, so that only the mound is visible.</summary>
    public bool IsUnderground { get; set; }

    /// <summary>Whether three clouds begin to rise here.</summary>
    public bool HasPuffs { get; set; }

    /// <summary>Whether an endless clip repeats everything from here on.</summary>
    public bool IsLoopStart { get; set; }

    /// <summary>A colour over the figure, for example before it bursts.</summary>
    public string? Veil { get; set; }

    /// <summary>The effect of a blow at this frame; null for none.</summary>
    public string? Effect { get; set; }
}
