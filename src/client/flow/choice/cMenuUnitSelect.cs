namespace kvo.client.flow;

/// <summary>A short list of the player's units. A tap chooses one.</summary>
public sealed class cMenuUnitSelect : WindowCreatePage
{
    [Template] HomeSummonIconController m_unitScrollView = null!;
    [Template] TextLabel m_titleText = null!;

    public Action<cIconKeysDataUnit>? OnIconSelectAction { get; set; }

    /// <summary>Called for each icon that is drawn, to set marks and values.</summary>
    public Action<cIconBase>? OnIconDrawAction { get; set; }

    /// <summary>True for units that come last in the list.</summary>
    public Func<cIconKeysData, bool>? OnIconDropoffFunc { get; set; }

    /// <param name="setup">Called before the list is drawn, for example to set its title.</param>
    public static void Open(IEnumerable<cIconKeysDataUnit> units, WindowPageController.ParentType parentType,
        int sortingOrder, Action<cMenuUnitSelect> setup) =>
        WindowPageManager.Instance.OpenDialog<cMenuUnitSelect>("UI/Menu/Menu_UnitSelect.prefab", menu =>
        {
            setup(menu);
            menu.Setup(units);
        }, onlyOnce: true, parentType, sortingOrder);

    public void SetTitleText(string text) => m_titleText.Text = text;

    public void OnClose() => Close();

    void Setup(IEnumerable<cIconKeysDataUnit> units)
    {
        m_unitScrollView.Setup(eHomeScrollViewType.Normal, searchContext: null);
        m_unitScrollView.SetData(new HomeSummonIconController.AddInfo
        {
            IconData = units,
            SortFilter = false,
            IconSelectAction = record => OnIconSelectAction?.Invoke((cIconKeysDataUnit)record),
            DrawIconFunction = OnIconDrawAction,
            DropoffFunction = OnIconDropoffFunc,
        });
    }
}
