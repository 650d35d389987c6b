namespace kvo.client.shell;

/// <summary>Asks which of the given units. Whoever opens it says what a tap does, and may draw on the icons.</summary>
public sealed class cMenuUnitSelect : WindowCreatePage
{
    public const string PagePath = "UI/Menu/Menu_UnitSelect.prefab";

    [Template] Canvas m_canvas = null!;
    [Template] HomeSummonIconController m_unitScrollView = null!;
    [Template] TextLabel m_titleText = null!;
    cIconKeysDataUnit? m_selectedUnit;

    public Action<cIconKeysDataUnit>? OnIconSelectAction { get; set; }
    public Action<cIconKeysDataUnit>? OnIconLongSelectAction { get; set; }
    public Action<cIconKeysDataUnit?>? OnDecideAction { get; set; }
    public Action<cIconBase>? OnIconDrawAction { get; set; }

    /// <summary>Who comes last.</summary>
    public Func<cIconKeysData, bool>? OnIconDropoffFunc { get; set; }

    /// <summary>After the calls above are set.</summary>
    public void Setup(IEnumerable<cIconKeysDataUnit> units, int sortingOrder, cIconKeysDataUnit? initialSelectUnit)
    {
        m_canvas.HasOwnOrder = true;
        m_canvas.Order = sortingOrder;
        m_unitScrollView.Setup(eHomeScrollViewType.Normal, searchContext: null);
        m_unitScrollView.SetData(new HomeSummonIconController.AddInfo
        {
            IconData = units,
            IconSelectAction = record => Select(record, OnIconSelectAction),
            IconLongSelectAction = record => Select(record, OnIconLongSelectAction),
            DrawIconFunction = cell => OnIconDrawAction?.Invoke(cell),
            DropoffFunction = record => OnIconDropoffFunc?.Invoke(record) ?? false,
        });
        Select(initialSelectUnit, OnIconSelectAction);
    }

    public void SetTitleText(string text) => m_titleText.Text = text;

    public void OnDecideButton()
    {
        OnDecideAction?.Invoke(m_selectedUnit);
        Close();
    }

    void Select(cIconKeysData? record, Action<cIconKeysDataUnit>? action)
    {
        if (record is not cIconKeysDataUnit unit) return;

        m_selectedUnit = unit;
        m_unitScrollView.SelectIcon(unit);
        action?.Invoke(unit);
    }
}
