namespace kvo.client.units;

/// <summary>Locks units. Locked units have a mark in all lists, and filters can find them.</summary>
public sealed partial class cUnitStatePageUnitSelect
{
    /// <summary>Shown on the button while the selected unit is locked.</summary>
    [Template] SceneObject m_locked = null!;

    public void OnLockButton()
    {
        int id = m_units.SelectedId;
        bool isLocked = UserData.Instance.IsLocked(id);
        ServerAccessManager.Instance.UpdateUnitLock(isLocked ? [] : [id], isLocked ? [id] : [], _ =>
        {
            if (!IsAlive) return;

            ShowLock();
            m_units.List.UpdateDrawIcon();
            cToastTypeExpand.MakeToast(eToastType.Center,
                cMessageExpand.GetText(isLocked ? eMessage.TOAST_11 : eMessage.TOAST_10));
        }, onError: null);
    }

    void ShowLock() => m_locked.IsActive = UserData.Instance.IsLocked(m_units.SelectedId);
}
