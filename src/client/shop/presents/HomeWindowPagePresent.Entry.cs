namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    /// <param name="onPresentOpenEnd">Called with the number of remaining presents, whenever some were
    /// received.</param>
    public static void Open(Action<int>? onPresentOpenEnd) =>
        WindowPageManager.Instance.OpenDialog<HomeWindowPagePresent>("UI/Present/Present_List.prefab", page =>
        {
            page.OnPresentOpenEnd = onPresentOpenEnd;
            page.Setup();
        }, onlyOnce: true);
}
