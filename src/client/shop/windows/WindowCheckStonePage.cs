/*
 * Opens a dialog one window step above the caller's sorting order, and fills in its stone counts
 * through StoneView.Setup in the page callback.
 */
namespace kvo.client.shop;

/// <summary>Explains in the shop how the player gets stones.</summary>
public sealed class WindowCheckStonePage : WindowCreatePage
{
    [Template] StoneView m_stones = null!;

    public static void Open(WindowPageController.ParentType parentType, int sortingOrder) =>
        WindowPageManager.Instance.OpenDialog<WindowCheckStonePage>("UI/Shop/Shop_Confirm_Stone.prefab",
            static page => page.m_stones.Setup(), onlyOnce: true, parentType, sortingOrder + CanvasOrder.WindowStep);
}
