namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    /// <param name="onPresentOpenEnd">Gets the number of presents that are left, whenever some were received.</param>
    public static void Open(Action<int>? onPresentOpenEnd) =>
        WindowPageManager.Instance.OpenDialog<HomeWindowPagePresent>("UI/Present/Present_List.prefab", page =>
        {
            page.OnPresentOpenEnd = onPresentOpenEnd;
            page.Setup();
        }, onlyOnce: true);
}
