using kvo.engine.system;

namespace kvo.client;

public static class NativeApi
{
    /// <summary>
    /// Opens web and mail addresses, but nothing else, so that texts from outside can't start programs. "{host}/" at
    /// the beginning stands for the host of the content.
    /// </summary>
    public static void OpenUrl(string url) => AddressOpener.Open(url.Replace("{host}/", ClientSettings.AssetHost));

    /// <summary>Deletes the stored bundles.</summary>
    public static void ClearCache() => BundleStock.Instance.ClearDownloads();
}

/// <summary>Opens the links in the label on the same object.</summary>
public sealed class Hyperlink : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<TextLabel>()?.LinkAt(pointer.Position) is { } link) NativeApi.OpenUrl(link);
    }
}

/// <summary>A button that opens a web address.</summary>
public sealed class OpenURLButton : Component
{
    [Template] string m_url = "";

    protected override void OnFirstFrame() => Get<Button>()?.Click.Add(() => NativeApi.OpenUrl(m_url));
}
