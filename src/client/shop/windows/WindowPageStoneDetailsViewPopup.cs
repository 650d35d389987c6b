/*
 * Creates the popup asynchronously, then sets its canvas order, stone counts and first tab before
 * opening it as a dialog. The caller's callback runs last, on the opened popup. After that, a
 * press in the toggle group leads to SelectTab, which switches the views.
 */
namespace kvo.client.shop;

/// <summary>Everything about the player's stones, in tabs.</summary>
public sealed class WindowPageStoneDetailsViewPopup : WindowCreatePage
{
    /// <summary>The tab that is shown first. None means the first tab.</summary>
    public enum TabType { None = 0, Details = 1 }

    public sealed class TabToggleButton
    {
        public TabType TabType;
        public cToggleButton ToggleButton = null!;
        public SceneObject TabViewRoot = null!;
    }

    [Template] CanvasOrderController m_canvasController = null!;
    [Template] cToggleButtonGroup m_toggleButtonGroup = null!;
    [Template] List<TabToggleButton> m_tabToggleButtons = [];
    [Template] StoneView m_stoneView = null!;

    public static void Open(int sortingOrder, TabType tabType,
        Action<WindowPageStoneDetailsViewPopup>? callback = null) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageStoneDetailsViewPopup>(
            "UI/Common/StoneDetailsViewPopup.prefab", popup =>
        {
            popup.m_canvasController.SetupUICanvas(sortingOrder);
            popup.Setup(tabType);
            popup.OpenAsDialog();
            callback?.Invoke(popup);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    void Setup(TabType tabType)
    {
        if (tabType == TabType.None) tabType = TabType.Details;
        // The group hands back a plain number that is cast to TabType, so button ids must equal
        // the enum's values.
        m_toggleButtonGroup.SetPressEvent(tab => SelectTab((TabType)tab));
        m_stoneView.Setup();
        SelectTab(tabType);
        m_toggleButtonGroup.Select((int)tabType);
    }

    void SelectTab(TabType tabType)
    {
        // Exactly the views whose TabType matches are active; a type without an entry in the list
        // would hide them all.
        foreach (var tab in m_tabToggleButtons) tab.TabViewRoot.IsActive = tab.TabType == tabType;
    }
}
