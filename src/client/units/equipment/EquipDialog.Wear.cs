namespace kvo.client.units;

/// <summary>Puts on one piece of equipment, or all that the unit can wear at once.</summary>
public sealed partial class EquipDialog
{
    /// <summary>Raised when a piece was put on, to show it here and elsewhere.</summary>
    public event Action? CompleteEquipEvent;

    public void OnAllEquip() => Open<cPopupEquipDialogAll>("UI/Unit/Unit_Detail_EquipDialogAll.prefab",
        popup => popup.Setup(m_unitInvId, GetWearable(), CompleteEquipAction));

    void OpenPopupEquipDialog(int slot) => Open<cPopupEquipDialog>("UI/Unit/Unit_Detail_EquipDialog.prefab",
        popup => popup.Setup(m_unitInvId, m_unitEquipIcons[slot], CompleteEquipAction));

    /// <summary>
    /// The places that can be filled now. Two places may need the same kind of piece, and a single piece fills only
    /// the first one.
    /// </summary>
    List<cUnitEquipIcon> GetWearable()
    {
        var left = new Dictionary<int, long>();
        var result = new List<cUnitEquipIcon>();
        foreach (var icon in ShownIcons.Where(static icon => icon.CanEquip))
        {
            long count = left.GetValueOrDefault(icon.Piece.Id, icon.IconData.GetPossNum());
            left[icon.Piece.Id] = count - 1;
            if (count > 0) result.Add(icon);
        }
        return result;
    }

    void CompleteEquipAction()
    {
        var empty = ShownIcons.Where(static icon => !icon.IsEquipped).ToList();
        ShowGrowth(CompleteEquipEvent);
        foreach (var icon in empty.Where(static icon => icon.IsEquipped)) icon.CelebrateWorn();
        SoundManager.Instance.PlaySe((int)ExtraDefine.Se.SeEquip);
    }

    /// <summary>Lets the values of the unit run to the new ones.</summary>
    /// <param name="complete">Shows the unit again.</param>
    void ShowGrowth(Action? complete) => RunningNumbers.Follow(m_unitParamView, () => complete?.Invoke());

    static void Open<T>(string path, Action<T> setup) where T : WindowCreatePage =>
        WindowPageManager.Instance.OpenDialog(
            path, setup, layer: WindowPageController.ParentType.UnitDetail, order: CanvasOrder.AboveTopPopup);
}
