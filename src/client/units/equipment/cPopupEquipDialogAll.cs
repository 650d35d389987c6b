using System.Collections;

namespace kvo.client.units;

/// <summary>Asks whether to put on all pieces that the player has.</summary>
public sealed class cPopupEquipDialogAll : WindowCreatePage
{
    [Template] List<EquipPieceView> m_dialog = [];
    [Template] SceneObject m_window = null!;

    /// <summary>The width of the window for one piece, two pieces, and so on.</summary>
    [Template] float[] m_widths = [];

    Action? m_completeEquipEvent;
    Routine? m_run;
    int m_unitInvId;

    public void Setup(int unitInvId, IReadOnlyList<cUnitEquipIcon> places, Action completeEquipEvent)
    {
        (m_unitInvId, m_completeEquipEvent) = (unitInvId, completeEquipEvent);
        for (int i = 0; i < m_dialog.Count; i++)
        {
            m_dialog[i].Object.IsActive = i < places.Count;
            if (i < places.Count) m_dialog[i].Setup(places[i]);
        }
        m_window.Place.Size = m_window.Place.Size with { X = m_widths[places.Count - 1] };
    }

    public void OnEquipButton() => m_run ??= StartRoutine(EquipAll());
    public void OnCancelButton() => Close();

    /// <summary>Sends the pieces one after the other.</summary>
    IEnumerator EquipAll()
    {
        foreach (var piece in m_dialog.Where(static piece => piece.Object.IsActive))
            yield return ServerAccessManager.Instance.SetEquipment(
                m_unitInvId, piece.Slot, piece.Id, onSuccess: null, onError: null);
        m_completeEquipEvent?.Invoke();
        Close();
    }
}
