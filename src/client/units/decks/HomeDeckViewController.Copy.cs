/*
 * Keeps the number of the deck being copied in m_stateData.selectCopyDeck, where -1 means that
 * nothing is being copied. Pasting puts that deck's units into a clone of the selected deck and
 * sends it to the server. The buttons for copying and pasting swap places according to the same
 * number.
 */
namespace kvo.client.units;

/// <summary>
/// Copies decks: the player selects the tab of another deck and pastes there, until the copying is ended.
/// </summary>
public sealed partial class HomeDeckViewController
{
    [Template] Button m_resetButton = null!;
    [Template] Button m_copyButton = null!;
    [Template] Button m_cancelButton = null!;
    [Template] Button m_pasteButton = null!;
    [Template] Button m_bundleButton = null!;

    /// <summary>
    /// Zero counts as a deck number, so only a negative one means none.
    /// </summary>
    bool IsCopying => m_stateData.selectCopyDeck >= 0;

    public void OnCopyButton() => SetCopyDeck(m_selectDeckId);
    public void OnCopyCancelButton() => SetCopyDeck(-1);
    public void OnPasteButton() => WindowPopupPage.Ask(eMessage.TEAM_PASTE, Paste, Deck.DeckName);

    void SetCopyDeck(int number)
    {
        m_stateData.selectCopyDeck = number;
        SelectDeck();
    }

    void Paste()
    {
        var source = UserData.Instance.GetFormationData().GetDeckData(m_stateData.selectCopyDeck);
        // Only the units are replaced, so the target keeps its own name and number.
        var target = Deck.Clone();
        target.SetBom(source.GetBom());
        target.SetSlots(source.GetSlots());
        // Copying ends only once the deck is saved; after an error the player can still paste.
        Send(target, OnCopyCancelButton);
    }

    void ShowCopyButtons()
    {
        m_resetButton.Object.IsActive = m_copyButton.Object.IsActive = !IsCopying;
        m_cancelButton.Object.IsActive = m_pasteButton.Object.IsActive = IsCopying;
        m_copyButton.AllowUnless(Deck.IsEmpty() ? eMessage.TEAM_COPY_EMPTY : null);
        // With deck 2 as the source, pasting is refused on tab 2 and allowed on tab 3.
        m_pasteButton.AllowUnless(
            m_stateData.selectCopyDeck == m_selectDeckId ? eMessage.TEAM_PASTE_HERE : null);
        m_bundleButton.AllowUnless(IsCopying ? eMessage.TEAM_COPYING : null);
    }
}
