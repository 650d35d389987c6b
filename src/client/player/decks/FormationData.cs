namespace kvo.client.player;

/// <summary>The player's decks by their numbers. A deck is created when it is first needed.</summary>
public sealed class FormationData
{
    readonly Dictionary<int, DeckData> m_deckDataDictionary = [];

    /// <summary>The number of the deck that is taken into battle: the one that the player looked at last.</summary>
    public static int ChosenNumber
    {
        get => cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 1);
        set => cSaveUtl.Save(value, cSaveUtl.SaveKind.SelectDeck);
    }

    public DeckData Chosen => GetDeckData(ChosenNumber);

    public Dictionary<int, DeckData>.ValueCollection All => m_deckDataDictionary.Values;

    /// <summary>
    /// Chooses the first deck when this player has never filled the chosen one. Another player may have chosen it on
    /// this machine, and the tutorial would begin without units.
    /// </summary>
    public void ForgetForeignChoice()
    {
        if (!m_deckDataDictionary.ContainsKey(ChosenNumber)) ChosenNumber = 1;
    }

    public DeckData GetDeckData(int deckIndex)
    {
        if (!m_deckDataDictionary.TryGetValue(deckIndex, out var deck))
            m_deckDataDictionary[deckIndex] = deck = new DeckData(deckIndex);
        return deck;
    }

    public int[] GetAllRegistKey() => [.. m_deckDataDictionary.Keys];

    public bool OverwriteDeckData(int deckNum, string? deckName, int[] slots, int bom)
    {
        var deck = GetDeckData(deckNum);
        deck.SetSlots(slots);
        deck.SetBom(bom);
        if (string.IsNullOrEmpty(deckName)) deck.SetDefaultName();
        else deck.SetDeckName(deckName);
        return true;
    }

    public bool OverwriteDeckData(DeckData? deckData) =>
        deckData != null && m_deckDataDictionary.ContainsKey(deckData.DeckNum)
            && OverwriteDeckData(deckData.DeckNum, deckData.DeckName, deckData.GetSlots(), deckData.GetBom());

    public bool ClearDeck(int deckNum)
    {
        if (!m_deckDataDictionary.TryGetValue(deckNum, out var deck)) return false;

        deck.SetSlots(null);
        deck.SetBom(0);
        return true;
    }

    public int[] GetOrganizedUnitIds(int deckId) => m_deckDataDictionary.GetValueOrDefault(deckId)?.GetSlots() ?? [];
}
