namespace kvo.client.ui;

/// <summary>
/// The selected icon. The list never selects one by itself; the page does that when it is told of a tap.
/// </summary>
public partial class HomeSummonIconController
{
    /// <summary>Selects the record that stands for the same thing. If there is none, nothing is selected.</summary>
    public void SelectIcon(cIconKeysData selectData)
    {
        var selected = m_iconKeysData.Find(record => record.Equals(selectData));
        foreach (var icon in ClearSelection()) SetupIcon(icon, icon.Data!);
        if (selected == null) return;

        selected.Selected = true;
        if (m_iconBases.Find(icon => ReferenceEquals(icon.Data, selected)) is { } shown) SetupIcon(shown, selected);
    }

    public void SelectRemoveIcon()
    {
        ClearSelection();
        m_iconKeysData.Find(static record => record.IconType == eIconType.Remove)?.Selected = true;
        UpdateDrawIcon();
    }

    public cIconBase? GetIcon(cIconKeysData selectData) =>
        m_iconBases.Find(icon => icon.Data?.Equals(selectData) == true);

    public IEnumerable<T> GetSelectableIcons<T>() where T : cIconKeysData =>
        m_iconKeysData.OfType<T>().Where(static record => record is { Exclude: false, Selectable: true });

    public T? GetFirstSelectableIcon<T>() where T : cIconKeysData => GetSelectableIcons<T>().FirstOrDefault();

    /// <summary>
    /// The unit that lies this many places further among the shown ones. The first one follows the last.
    /// </summary>
    public cIconKeysData? GetShiftRightIconKeysData(cIconKeysData baseData, int shift)
    {
        List<cIconKeysData> units =
            [.. m_iconKeysData.Where(static record => record is IFilteredUnit && !record.Exclude)];
        int index = units.FindIndex(record => record.Equals(baseData));
        if (index < 0) return null;

        int next = index + shift;
        return units[next < 0 ? units.Count - 1 : next >= units.Count ? 0 : next];
    }

    /// <summary>
    /// Whether the arrows on the page of this unit lead to another one. A filter may hide it, or all others.
    /// </summary>
    public bool HasNeighbour(cIconKeysData unit) =>
        GetShiftRightIconKeysData(unit, 1) is { } next && !next.Equals(unit);

    /// <summary>Ends the selection, and returns the icons that showed it.</summary>
    List<cIconBase> ClearSelection()
    {
        var changed = m_iconBases.FindAll(static icon => icon.Data is { Selected: true });
        foreach (var icon in changed) icon.Data!.Selected = false;
        foreach (var record in m_iconKeysData) record.Selected = false;
        return changed;
    }
}
