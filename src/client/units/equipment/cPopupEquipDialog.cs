using System.Collections;

namespace kvo.client.units;

/// <summary>Asks whether to put a piece of equipment on, because it can't be taken off again.</summary>
public sealed class cPopupEquipDialog : WindowCreatePage
{
    [Template] EquipPieceView m_piece = null!;

    Action? m_completeEquipEvent;
    Routine? m_run;
    int m_unitInvId;

    public void Setup(int unitInvId, cUnitEquipIcon place, Action completeEquipEvent)
    {
        (m_unitInvId, m_completeEquipEvent) = (unitInvId, completeEquipEvent);
        m_piece.Setup(place);
    }

    /// <summary>Ignores further presses, which would ask the server for a second piece.</summary>
    public void OnEquipButton() => m_run ??= ServerAccessManager.Instance.SetEquipment(
        m_unitInvId, m_piece.Slot, m_piece.Id, _ => StartRoutine(Complete()), onError: null);

    public void OnCancelButton() => Close();

    IEnumerator Complete()
    {
        yield return null;
        m_completeEquipEvent?.Invoke();
        Close();
    }
}

/// <summary>A piece of equipment, and how many of it the player has before and after putting it on.</summary>
public sealed class EquipPieceView : Component
{
    [Template] cIconBase m_iconBase = null!;
    [Template] TextLabel m_NameText = null!;
    [Template] TextLabel m_beforeText = null!;
    [Template] TextLabel m_afterText = null!;

    public int Slot { get; private set; }
    public int Id { get; private set; }

    public void Setup(cUnitEquipIcon place)
    {
        (Slot, Id) = (place.SlotIndex, place.Piece.Id);
        m_iconBase.Setup(new cIconKeysDataEquip(eIconType.ViewerEquip, place.Piece));
        m_NameText.Text = place.Piece.Name;
        long count = place.IconData.GetPossNum();
        cTextUtl.SetText(m_beforeText, count);
        cTextUtl.SetText(m_afterText, count - 1);
    }
}
