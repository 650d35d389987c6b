namespace kvo.client.units;

/// <summary>Renames, empties and fills decks.</summary>
public sealed partial class HomeDeckViewController
{
    const string InputNamePath = "UI/DeckView/DeckView_InputDeckName.prefab";
    const string SelectUnitsPath = "UI/Unit/Unit_DeckSelectUnitMult.prefab";
    const int LongestName = 10;

    public void OnInputDeckName() => WindowPageManager.Instance.OpenDialog<cPopupInputDeckName>(InputNamePath, page =>
        page.Setup(eMessage.INPUT_TEAM_NAME, Deck.DeckName, Rename, LongestName));

    public void OnResetButton() => WindowPopupPage.Ask(
        eMessage.TEAM_RESET, () => Send(new DeckData(m_selectDeckId)), Deck.DeckName);

    public void OnBundleButton()
    {
        m_stateData.formationDeckStock = Deck.Clone();
        OpenChoice<cDeckViewPageMulti>(SelectUnitsPath);
    }

    /// <summary>
    /// Without a name the deck gets its first one back. Blanks count as no name, because its tab would look empty.
    /// </summary>
    void Rename(string name)
    {
        var deck = Deck.Clone();
        if (name == deck.DeckName) return;

        deck.SetDeckName(string.IsNullOrWhiteSpace(name) ? "" : name);
        Send(deck);
    }

    /// <summary>Sends a changed deck. The player sees the change when the server has accepted it.</summary>
    void Send(DeckData deck, Action? onSaved = null) => ServerAccessManager.Instance.UpdateTeam(deck, _ =>
    {
        if (!IsAlive) return;

        m_category[deck.DeckNum].SetText(Deck.DeckName);
        SelectDeck();
        onSaved?.Invoke();
    }, onError: null);
}
