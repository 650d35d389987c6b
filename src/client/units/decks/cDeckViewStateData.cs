namespace kvo.client.units;

/// <summary>What the view of decks and the pages above it tell each other.</summary>
public sealed class cDeckViewStateData
{
    /// <summary>Whom the player has picked for the slot: an instance id, 0 for nobody.</summary>
    public int selectUnitIndex = -1;

    /// <summary>The slot that is being filled.</summary>
    public int selectSlotIndex;

    /// <summary>The deck that is being copied; -1 for none.</summary>
    public int selectCopyDeck = -1;

    /// <summary>The deck as it will be when the player decides to fill it at once.</summary>
    public DeckData? formationDeckStock;
}
