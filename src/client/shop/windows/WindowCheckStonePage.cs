namespace kvo.client.shop;

/// <summary>Explains in the shop how the player gets stones.</summary>
public sealed class WindowCheckStonePage : WindowCreatePage
{
    [Template] StoneView m_stones = null!;

    public static void Open(WindowPageController.ParentType parentType, int sortingOrder) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowCheckStonePage>("UI/Shop/Shop_Confirm_Stone.prefab", page =>
        {
            page.m_stones.Setup();
            page.SetCanvasOrder(sortingOrder + CanvasOrder.WindowStep);
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.PanelBack, parentType);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);
}
