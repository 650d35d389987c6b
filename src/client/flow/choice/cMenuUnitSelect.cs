namespace kvo.client.flow;

/// <summary>A short choice among some of the player's units: a tap takes one.</summary>
public sealed class cMenuUnitSelect : WindowCreatePage
{
    [Template] HomeSummonIconController m_unitScrollView = null!;
    [Template] TextLabel m_titleText = null!;

    public Action<cIconKeysDataUnit>? OnIconSelectAction { get; set; }

    /// <summary>Gets each icon that is drawn: marks and values belong here.</summary>
    public Action<cIconBase>? OnIconDrawAction { get; set; }

    /// <summary>Says who comes last in the list.</summary>
    public Func<cIconKeysData, bool>? OnIconDropoffFunc { get; set; }

    /// <param name="setup">Says what the choice is about, before the list is drawn.</param>
    public static void Open(IEnumerable<cIconKeysDataUnit> units, WindowPageController.ParentType parentType,
        int sortingOrder, Action<cMenuUnitSelect> setup) =>
        WindowPageManager.Instance.CreateWindowAsync<cMenuUnitSelect>("UI/Menu/Menu_UnitSelect.prefab", menu =>
        {
            menu.SetCanvasOrder(sortingOrder);
            setup(menu);
            menu.Setup(units);
            WindowPageManager.Instance.OpenPage(menu, WindowPageManager.Adjunct.PanelBack, parentType);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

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
