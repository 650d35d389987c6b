namespace kvo.client.units;

/// <summary>What the view of decks and the pages above it need to know of each other.</summary>
public sealed class cDeckViewStateData
{
    /// <summary>
    /// The player's unit that was chosen for the place: its number, 0 for none, or -1 before a choice.
    /// </summary>
    public int selectUnitIndex = -1;

    /// <summary>The place that is being filled.</summary>
    public int selectSlotIndex;

    /// <summary>The deck that is being copied; -1 for none.</summary>
    public int selectCopyDeck = -1;

    /// <summary>The suggested deck, until the player accepts it.</summary>
    public DeckData? formationDeckStock;
}
