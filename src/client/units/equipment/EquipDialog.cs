/*
 * Shows one owned unit's equipment places and keeps one of them selected. Setup may run again
 * after each change: it reuses the icons, reads their states anew and keeps the selection. Taps
 * come back through the icons' events, either to OnIcon, which selects the place and may ask to
 * fill it, or straight to the question. Selecting a place also fills the status view and the quest
 * list.
 */
namespace kvo.client.units;

/// <summary>
/// The four pieces of equipment that the unit's class asks for. A unit that wears them all at the highest level can
/// change its class, which asks for four others.
/// <para><c>.Wear.cs</c> puts them on, <c>.Quests.cs</c> leads to where they are found, <c>.ClassChange.cs</c> changes
/// the class.</para>
/// </summary>
public sealed partial class EquipDialog : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] cUnitParamView m_unitParamView = null!;
    [Template] cUnitEquipStatusView m_unitEquipStatusView = null!;

    /// <summary>Copied for each place.</summary>
    [Template] cUnitEquipIcon m_unitEquipIcon = null!;

    /// <summary>The positions of the four places.</summary>
    [Template] SceneObject[] m_IconRoot = [];
    [Template] Button m_AllEquipButton = null!;

    /// <summary>
    /// The index is the slot number, which OnIcon and SelectEquipIcon rely on.
    /// </summary>
    readonly List<cUnitEquipIcon> m_unitEquipIcons = [];
    cUnitEquipIcon? m_currentSelectEquipIcon;
    int m_unitInvId;
    PlayerData m_playerData = null!;

    /// <param name="selectEquipId">The place that is selected at first. Later calls keep the player's choice.</param>
    public void Setup(int unitInvId, int orderInLayer, int selectEquipId)
    {
        // Leaves before any field is set, so a unit that can't be found changes nothing in the
        // dialog.
        if (UserData.Instance.GetPossUnitFromInvId(unitInvId) is not { } unit
            || GameDataFactory.Instance.CreatePlayerData(unit, isRental: false) is not { } view)
            return;

        (m_unitInvId, m_playerData) = (unitInvId, view);
        m_canvasOrderController.SetupUICanvas(orderInLayer);
        SetupEquipIcons();
        // Needs the pieces from SetupEquipIcons, and has to come before GetWearable, which reads
        // these states.
        SetIconsState(unit);
        m_unitParamView.Setup(view, orderInLayer);
        m_AllEquipButton.AllowUnless(GetWearable().Count > 0 ? null : eMessage.EQUIP_NONE_WEARABLE);
        // The icons have just received new records, so the selection is marked again even when the
        // place stays the same.
        SelectEquipIcon(m_currentSelectEquipIcon?.SlotIndex ?? selectEquipId);
        SetupClassChangeButton();
    }

    public void OnClose() => Close();

    void SetupEquipIcons()
    {
        string[] pattern = m_playerData.GetTargetEquipmentPatterns()?.pattern ?? [];
        for (int slot = 0; slot < m_IconRoot.Length; slot++)
        {
            var piece = slot < pattern.Length ? EquipmentManager.Instance.CreateData(pattern[slot]) : null;
            // Creates an icon only on the first pass: with four positions the list grows from 0 to
            // 4 along with the slot, and later calls never meet the condition.
            if (slot == m_unitEquipIcons.Count) m_unitEquipIcons.Add(CreateIcon(m_IconRoot[slot]));
            // A class with fewer pieces than positions leaves the rest hidden: with three, slot 3
            // gets no piece.
            m_unitEquipIcons[slot].Object.IsActive = piece != null;
            if (piece != null) m_unitEquipIcons[slot].Setup(slot, new(eIconType.ViewerEquip, piece));
        }
        m_unitEquipIcon.Object.IsActive = false;
    }

    cUnitEquipIcon CreateIcon(SceneObject place)
    {
        var icon = m_unitEquipIcon.Object.Copy(place).Get<cUnitEquipIcon>()!;
        // Subscribed where the icon is created, not in Setup, which would add the handlers again
        // on each call.
        icon.IconSelectingEvent += OnIcon;
        icon.IconSelectedEvent += OpenPopupEquipDialog;
        return icon;
    }

    /// <summary>
    /// The first case that fits wins: a worn piece counts as worn even with spares in stock.
    /// Rewards for a first or a good victory don't make a piece Possible, though the quest list
    /// includes them.
    /// </summary>
    void SetIconsState(UnitBasisData unit)
    {
        var ways = QuestDataBase.Instance.GetAllUnlockedQuests().ToList();
        foreach (var icon in ShownIcons)
            icon.SetState(
                unit.IsEquippedSlot(icon.SlotIndex) ? eItemIconFaceType.Count
                : icon.IconData.GetPossNum() > 0 ? eItemIconFaceType.Plus
                : ways.Exists(quest => IsWon(quest, icon.Piece)) ? eItemIconFaceType.Possible
                : eItemIconFaceType.ImPossible);
    }

    IEnumerable<cUnitEquipIcon> ShownIcons => m_unitEquipIcons.Where(static icon => icon.Object.IsActive);

    void OnIcon(int slot)
    {
        SelectEquipIcon(slot);
        var icon = m_unitEquipIcons[slot];
        if (icon.IsEquipped) return;

        if (icon.IconData.GetPossNum() > 0) OpenPopupEquipDialog(slot);
        else cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.EQUIP_NONE));
    }

    void SelectEquipIcon(int slot)
    {
        // A slot that is out of range or hidden keeps the earlier selection.
        if (slot < 0 || slot >= m_unitEquipIcons.Count || !m_unitEquipIcons[slot].Object.IsActive) return;

        // The old mark goes first; when the same icon is selected again, the reverse order would
        // leave it unmarked.
        m_currentSelectEquipIcon?.SetSelected(false);
        m_currentSelectEquipIcon = m_unitEquipIcons[slot];
        m_currentSelectEquipIcon.SetSelected(true);
        m_unitEquipStatusView.Setup(m_currentSelectEquipIcon.IconData);
        SetupQuestViewController(m_currentSelectEquipIcon.Piece);
    }
}
