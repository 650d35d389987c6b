/*
 * Binds the places of the deck to their actions once and redraws them from the current deck
 * through ShowDeck. A tap opens a page of units to choose from, which gets the shared m_stateData;
 * a long press opens the details of the unit. When either page closes, SelectDeck runs. Changing a
 * skill goes to the server first, and the deck is redrawn on its reply.
 */
namespace kvo.client.units;

/// <summary>Shows the units of a deck. A tap on a place leads to the units that can stand there.</summary>
public sealed partial class HomeDeckViewController
{
    const string SelectBomPath = "UI/Unit/Unit_DeckSelectBom.prefab";
    const string SelectUnitPath = "UI/Unit/Unit_DeckSelectUnit.prefab";

    /// <summary>In the order of the deck.</summary>
    [Template] DeckSlot[] m_slots = [];
    [Template] DeckSlot m_bom = null!;

    /// <summary>Reminds a player who has support units but none in the deck.</summary>
    [Template] SceneObject m_bomCall = null!;
    [Template] TextLabel m_bomName = null!;
    [Template] TextLabel m_bomAbilityName = null!;
    [Template] TextLabel m_bomAbilityDesc = null!;
    [Template] TextLabel m_bomAbilityLevel = null!;
    [Template] SceneObject m_bomAbilityLevelRoot = null!;

    /// <summary>
    /// Click.Add adds to the handlers that are there, so a second call would open the choice twice
    /// per tap.
    /// </summary>
    void BindSlots()
    {
        for (int i = 0; i < m_slots.Length; i++)
        {
            // Each lambda needs its own copy. All of them would otherwise share i, which equals
            // m_slots.Length after the loop and is no valid place.
            int index = i;
            m_slots[i].Empty.Click.Add(() => OpenUnitChoice(index));
            m_slots[i].Icon.OnIconSelectAction = _ => OpenUnitChoice(index);
            m_slots[i].Icon.OnIconLongSelectAction = unit => HomeWindowPageUnitDetailRework.Open(
                ((cIconKeysDataUnit)unit).Id, getShiftFunction: null, ShowDeckAfter, ignoreIfExists: true);
            m_slots[i].SkillChangeButton?.OnChange = () => ChangeSkill(index);
        }
        m_bom.Empty.Click.Add(OpenBomChoice);
        m_bom.Icon.OnIconSelectAction = _ => OpenBomChoice();
        m_bom.Icon.OnIconLongSelectAction = bom => HomeWindowPageBomDetail.Open(
            ((cIconKeysDataUnit)bom).Id, getShiftFunction: null, ShowDeckAfter, ignoreIfExists: true);
    }

    /// <summary>Shows the deck again after a page has closed, because units may have grown there.</summary>
    void ShowDeckAfter(WindowPage page) => page.AddFinishCloseFunction(SelectDeck);

    void OpenBomChoice() => OpenChoice<cDeckViewPageSelectBom>(SelectBomPath);

    /// <summary>
    /// Reads everything anew from the current deck, including the friend's place and the copy
    /// buttons, which depend on the selected deck too.
    /// </summary>
    void ShowDeck()
    {
        var deck = Deck;
        for (int i = 0; i < m_slots.Length; i++) ShowUnit(m_slots[i], deck.GetSlot(i));
        ShowBom(deck.GetBom());
        ShowFriend();
        ShowCopyButtons();
    }

    static void ShowUnit(DeckSlot slot, int id)
    {
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(id);
        slot.Show(id, unit);
        // Show has already put the button for an empty place there and hidden the skill button.
        if (unit == null) return;

        int usable = UserData.Instance.ExSkill.CountUsable(id);
        // With one usable skill only the name is shown. With two there is a button that takes a
        // double tap as one; with three, each tap counts.
        slot.SkillChangeButton?.Setup(unit.GetSkill()?.GetName() ?? "", canChange: usable > 1, isSwitch: usable == 2);
    }

    /// <summary>
    /// Without a support unit the texts are emptied, so that nothing remains of the deck shown
    /// before.
    /// </summary>
    void ShowBom(int id)
    {
        var bom = GameDataFactory.Instance.CreatePossBomFromInvId(id);
        var ability = bom?.GetAbility();
        m_bom.Show(id, bom);
        m_bomCall.IsActive = UserData.Instance.GetAllPossBomData().Count > 0;
        m_bomName.Text = bom?.FullName ?? "";
        m_bomAbilityName.Text = ability == null ? ""
            : cMessageExpand.GetText(eMessage.COMMON_BRACKETS, ability.GetName());
        m_bomAbilityDesc.Text = ability?.GetText(bom) ?? "";
        m_bomAbilityLevelRoot.IsActive = bom != null;
        // The old level may stay in its label, because its root is hidden now.
        if (bom == null) return;

        m_bomAbilityLevel.Text = cMessageExpand.GetText(
            eMessage.COMMON_SLASH_NUMBER, bom.AbilityLevel, bom.MaxAbilityLevel);
    }

    void OpenUnitChoice(int index)
    {
        // Must be set before the page opens, since the page learns the place only from
        // m_stateData.
        m_stateData.selectSlotIndex = index;
        OpenChoice<cDeckViewPageIndividual>(SelectUnitPath);
    }

    void OpenChoice<T>(string path) where T : cDeckViewPageBase =>
        WindowPageManager.Instance.CreateWindowAsync<T>(path, page =>
        {
            // The deck is selected again as soon as the page begins to close, while the tutorial
            // waits until it has closed.
            page.AddStartCloseFunction(SelectDeck);
            page.AddFinishCloseFunction(TutorialStepAction);
            page.Setup(m_stateData);
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                WindowPageController.ParentType.State);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    void ChangeSkill(int index)
    {
        // The unit is looked up at the time of the tap, so the handlers bound once stay right when
        // another deck is selected.
        int id = Deck.GetSlot(index);
        int next = UserData.Instance.ExSkill.GetNextExSkillIndex(id);
        // The skill is stored for the unit and not for the deck, so no deck is sent.
        ServerAccessManager.Instance.EquipExSkill(id, next, _ => ShowDeck(), onError: null);
    }
}
