namespace kvo.content.art.figures;

/// <summary>The layers of a standing picture. They are separate, so that moods change only the face.</summary>
public enum StandingLayer
{
    /// <summary>All parts that lie below the free arm.</summary>
    Body,

    /// <summary>The free arm, which hangs down during sleep.</summary>
    Arm,

    /// <summary>Everything over the arm, up to the head.</summary>
    Chest,
    Face,
    Hair,

    /// <summary>The brow of a mood lies over the fringe, under the hat.</summary>
    Brow,
    Hat,
}
