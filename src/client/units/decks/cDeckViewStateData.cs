namespace kvo.client.units;

/// <summary>What the view of decks and the pages above it tell each other.</summary>
public sealed class cDeckViewStateData
{
    /// <summary>Whom the player has picked for the slot: an instance id, 0 for nobody.</summary>
    public int selectUnitIndex = -1;

    /// <summary>The slot that is being filled.</summary>
    public int selectSlotIndex;
}
