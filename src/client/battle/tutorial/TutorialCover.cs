namespace kvo.client.battle;

/// <summary>What a battle that teaches something leaves bright. Abilities name them by their numbers.</summary>
enum TutorialCover
{
    /// <summary>Nothing.</summary>
    All = 0,

    /// <summary>The second of the player's icons.</summary>
    StandbyUnitPlayer2 = 1,

    /// <summary>The support unit's icon.</summary>
    Bom = 2,
}

static class TutorialCoverExpand
{
    /// <summary>Seen from the middle of the screen; null for a number that is none of them.</summary>
    public static Rect? GetPlace(this TutorialCover cover) => cover switch
    {
        TutorialCover.All => default(Rect),
        TutorialCover.StandbyUnitPlayer2 => new Rect(-384f, -352f, 100f, 112f),
        TutorialCover.Bom => new Rect(528f, -356f, 104f, 120f),
        _ => null,
    };
}
