using kvo.engine.system;

namespace kvo.client;

public static class NativeApi
{
    /// <summary>
    /// Opens web and mail addresses, nothing else: texts from outside can't start programs. "{host}/" at their beginning
    /// stands for the host of the content.
    /// </summary>
    public static void OpenUrl(string url) => AddressOpener.Open(url.Replace("{host}/", ClientSettings.AssetHost));

    /// <summary>Empties the store of downloaded bundles.</summary>
    public static void ClearCache() => BundleStock.Instance.ClearDownloads();
}

/// <summary>Opens the links of the marked-up label beside it.</summary>
public sealed class Hyperlink : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<TextLabel>()?.LinkAt(pointer.Position) is { } link) NativeApi.OpenUrl(link);
    }
}

/// <summary>A button that opens one address.</summary>
public sealed class OpenURLButton : Component
{
    [Template] string m_url = "";

    protected override void OnFirstFrame() => Get<Button>()?.Click.Add(() => NativeApi.OpenUrl(m_url));
}
