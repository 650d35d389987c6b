using System.Runtime.CompilerServices;

namespace kvo.client;

/// <summary>Pictures by path. A picture is hidden until it has come, and a newer wish for the same place makes an older one void.</summary>
public static class cImageUtl
{
    static readonly ConditionalWeakTable<Component, string> Wanted = [];

    public static Routine? LoadStockOfImageSprite(ImageView? targetImage, string? path, Action<ImageView>? callback = null, bool nativeSize = false)
    {
        if (targetImage == null) return null;

        targetImage.Color = targetImage.Color.WithAlpha(0f);
        Wanted.AddOrUpdate(targetImage, path ?? "");
        if (string.IsNullOrEmpty(path))
        {
            callback?.Invoke(targetImage);
            return null;
        }
        return GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, sprite =>
        {
            if (!targetImage.IsAlive) return;

            if (IsWanted(targetImage, path)) Show(targetImage, sprite, nativeSize);
            callback?.Invoke(targetImage);
        });
    }

    public static Routine? LoadStockOfImageSprite(SpriteView? targetImage, string path)
    {
        if (targetImage == null) return null;

        targetImage.Object.IsActive = false;
        Wanted.AddOrUpdate(targetImage, path);
        return GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, sprite =>
        {
            if (!IsWanted(targetImage, path)) return;

            targetImage.Sprite = sprite;
            targetImage.Object.IsActive = sprite != null;
        });
    }

    public static void SetSortingOrder(DrawComponent? renderer, int order)
    {
        if (renderer != null) renderer.Order = order;
    }

    static void Show(ImageView image, Sprite? sprite, bool nativeSize)
    {
        image.Sprite = sprite;
        if (sprite == null) return;

        image.Color = image.Color.WithAlpha(1f);
        if (nativeSize) image.SetNativeSize();
    }

    static bool IsWanted(Component target, string path) => target.IsAlive && Wanted.TryGetValue(target, out var wanted) && wanted == path;
}
