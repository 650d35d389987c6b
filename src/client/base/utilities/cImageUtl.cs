using System.Runtime.CompilerServices;

namespace kvo.client;

/// <summary>
/// Loads pictures by their path. A view is hidden until its picture has loaded, and a newer request for the same view
/// replaces an older one.
/// </summary>
public static class cImageUtl
{
    static readonly ConditionalWeakTable<Component, WantedPath> Wanted = [];

    sealed class WantedPath { public string Path = ""; }

    /// <summary>
    /// Pictures that were loaded before are shown at once, because the same faces appear again and again while a list
    /// scrolls.
    /// </summary>
    static readonly Dictionary<string, WeakReference<Sprite>> Known = [];

    public static Routine? LoadStockOfImageSprite(ImageView? targetImage, string? path,
        Action<ImageView>? callback = null, bool nativeSize = false)
    {
        if (targetImage == null) return null;

        targetImage.Color = targetImage.Color.WithAlpha(0f);
        Wanted.GetOrCreateValue(targetImage).Path = path ?? "";
        if (string.IsNullOrEmpty(path))
        {
            callback?.Invoke(targetImage);
            return null;
        }
        if (FindKnown(path) is { } known)
        {
            Show(targetImage, known, nativeSize);
            callback?.Invoke(targetImage);
            return null;
        }
        return Load(targetImage, path, callback, nativeSize);
    }

    public static Routine? LoadStockOfImageSprite(SpriteView? targetImage, string path)
    {
        if (targetImage == null) return null;

        targetImage.Object.IsActive = false;
        Wanted.GetOrCreateValue(targetImage).Path = path;
        return GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, sprite =>
        {
            if (!IsWanted(targetImage, path)) return;

            targetImage.Sprite = sprite;
            targetImage.Object.IsActive = sprite != null;
        });
    }

    /// <summary>
    /// Loads a picture before a view needs it, so that the view shows it at once: without its background, a page would
    /// be seen in front of the one below.
    /// </summary>
    public static Routine? Preload(string path) => GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, sprite =>
    {
        if (sprite != null) Remember(path, sprite);
    });

    /// <summary>Forgets all pictures, because they may have changed.</summary>
    public static void Forget() => Known.Clear();

    public static void SetSortingOrder(DrawComponent? renderer, int order) => renderer?.Order = order;

    /// <summary>
    /// A method of its own, so that its caller allocates nothing for a picture that is known already.
    /// </summary>
    static Routine? Load(ImageView targetImage, string path, Action<ImageView>? callback, bool nativeSize) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, sprite =>
        {
            if (sprite != null) Remember(path, sprite);
            if (!targetImage.IsAlive) return;

            if (IsWanted(targetImage, path)) Show(targetImage, sprite, nativeSize);
            callback?.Invoke(targetImage);
        });

    static void Remember(string path, Sprite sprite)
    {
        if (Known.Count == 0) GameHost.AtEnd(Forget);
        Known[path] = new WeakReference<Sprite>(sprite);
    }

    static Sprite? FindKnown(string path) =>
        Known.TryGetValue(path, out var known) && known.TryGetTarget(out var sprite) && sprite.Texture.IsAlive
            ? sprite : null;

    static void Show(ImageView image, Sprite? sprite, bool nativeSize)
    {
        image.Sprite = sprite;
        if (sprite == null) return;

        image.Color = image.Color.WithAlpha(1f);
        if (nativeSize) image.SetNativeSize();
    }

    static bool IsWanted(Component target, string path) =>
        target.IsAlive && Wanted.TryGetValue(target, out var wanted) && wanted.Path == path;
}
