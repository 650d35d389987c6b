namespace kvo.content.art.figures;

/// <summary>What a standing picture is split into, so that moods change only the face.</summary>
public enum StandingLayer
{
    /// <summary>All parts that lie below the face.</summary>
    Body,
    Face,
    Hair,

    /// <summary>The brow of a mood lies over the fringe, under the hat.</summary>
    Brow,
    Hat,
}
