namespace kvo.client.battle;

/// <summary>The part of the screen that a lesson leaves bright. Abilities refer to these by number.</summary>
enum TutorialCover
{
    /// <summary>Everything is dark.</summary>
    All = 0,

    /// <summary>The second of the unit icons.</summary>
    StandbyUnitPlayer2 = 1,

    /// <summary>The support unit's icon.</summary>
    Bom = 2,
}

static class TutorialCoverExpand
{
    /// <summary>The bright part, from the middle of the screen; null for an unknown number.</summary>
    public static Rect? GetPlace(this TutorialCover cover) => cover switch
    {
        TutorialCover.All => default(Rect),
        TutorialCover.StandbyUnitPlayer2 => new Rect(-384f, -352f, 100f, 112f),
        TutorialCover.Bom => new Rect(528f, -356f, 104f, 120f),
        _ => null,
    };
}
