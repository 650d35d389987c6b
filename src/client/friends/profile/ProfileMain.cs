/*
 * Shows a profile with three places for lent units, and on the player's own card lets the texts
 * and units be changed. Setup stores the data and makes the three unit views, which ShowUnits then
 * fills, so it must run before ShowLentUnits. Whether the card is the player's own decides what a
 * touch on a unit does: choose another one, or look at its details. Text edits go through Change,
 * which waits for the server.
 */
using kvo.api;
using kvo.engine.system;

namespace kvo.client.friends;

/// <summary>
/// The card of a player, with the units that this player lends. Only the player's own card can be changed.
/// </summary>
public sealed class ProfileMain : Component
{
    /// <summary>
    /// The number of views made and filled, whatever the length of the list of units.
    /// </summary>
    const int Slots = 3;
    const string NameKey = "player.name", IntroductionKey = "player.bio";

    [Template] ProfileView m_profileView = null!;

    /// <summary>Copied for each lent unit.</summary>
    [Template] UnitProfileStatus m_unitProfileStatus = null!;
    [Template] SceneObject m_unitProfileParent = null!;

    UnitProfileStatus[] m_lendUnitProfiles = [];
    /// <summary>
    /// The highest sorting order of the page, handed to the unit choice so that it opens above.
    /// </summary>
    int m_orderInLayer;
    LendUnitStateData m_data = null!;

    public event Action? IdCopyEvent;

    public void Setup(int orderInLayer, LendUnitStateData data)
    {
        (m_orderInLayer, m_data) = (orderInLayer, data);
        m_profileView.Setup(data);
        // Each call adds three more copies under the parent, so Setup is to be called once per
        // page.
        m_lendUnitProfiles = [.. Enumerable.Range(0, Slots).Select(_ =>
            m_unitProfileStatus.Object.Copy(m_unitProfileParent).Get<UnitProfileStatus>()!)];
        // The template itself would otherwise appear as a fourth unit.
        m_unitProfileStatus.Object.IsActive = false;
        ShowUnits(data.Units);
    }

    /// <summary>Shows the units that the player lends at the moment.</summary>
    public void ShowLentUnits() => ShowUnits(UserData.Instance.GetLendUnits());

    public void OnIdCopyButton()
    {
        Clipboard.Write(m_data.MetaData.Code);
        IdCopyEvent?.Invoke();
    }

    public void OnInputPlayerNameWithNgWord() =>
        WindowPageManager.Instance.OpenDialog<cPopupInputDeckName>("UI/DeckView/DeckView_InputDeckName.prefab", page =>
        {
            // The dialog starts with the text now on the label, and Change later compares the
            // input with that same label.
            page.Setup(eMessage.INPUT_USER_NAME, m_profileView.PlayerName.Text, text =>
                Change(m_profileView.PlayerName, NameKey, text), WireLimits.PlayerName);
            page.SetNgWord(true);
        });

    public void OnInputSelfIntroduction() =>
        WindowPageManager.Instance.OpenDialog<cPopupInputTextArea>("UI/DeckView/InputSelfIntroduction.prefab", page =>
            page.Setup(eMessage.INPUT_PROFILE, m_profileView.SelfIntroduction.Text, text =>
                Change(m_profileView.SelfIntroduction, IntroductionKey, text),
                WireLimits.Introduction));

    /// <summary>
    /// Line breaks are removed before the checks, so typing "Ann" and a line break over "Ann" sends
    /// nothing. Blank input is dropped as well, so a text can't be cleared here.
    /// </summary>
    static void Change(TextLabel label, string key, string text)
    {
        text = text.Replace("\r", "").Replace("\n", "");
        if (string.IsNullOrWhiteSpace(text) || text == label.Text) return;

        // The label changes only with the reply, so after a failed request it still shows the old
        // text.
        ServerAccessManager.Instance.UpdateSocialUserText(key, text, _ => label.Text = text, onError: null);
    }

    void ShowUnits(IReadOnlyList<UnitBasisData?> units)
    {
        // A list that is too short gives null for the rest: with two units, places 0 and 1 are
        // filled and place 2 is shown as empty.
        for (int i = 0; i < Slots; i++)
            m_lendUnitProfiles[i].Setup(units.ElementAtOrDefault(i), i, m_data.IsOwn,
                m_data.IsOwn ? SelectLendUnit : OpenUnitDetail);
    }

    /// <summary>
    /// Used only on the cards of other players, whose units stay those given to Setup. An empty
    /// place opens nothing.
    /// </summary>
    void OpenUnitDetail(int slot)
    {
        if (GameDataFactory.Instance.CreatePlayerData(m_data.Units.ElementAtOrDefault(slot), isRental: true)
            is { } unit)
            HomeWindowPageUnitDetailRework.Open(unit, ignoreIfExists: true);
    }

    void SelectLendUnit(int slot) => LendUnitViewPageIndividual.Open(slot, m_orderInLayer);
}
