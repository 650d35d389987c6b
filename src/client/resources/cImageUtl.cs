/*
 * Puts a sprite named by its path on an ImageView or a SpriteView; only the ImageView overload
 * takes a callback.
 */
namespace kvo.client.resources;

public static class cImageUtl
{
    public static Routine? LoadStockOfImageSprite(ImageView? targetImage, string? path, Action<ImageView>? callback = null, bool nativeSize = false) =>
        throw new NotImplementedException();

    public static Routine? LoadStockOfImageSprite(SpriteView? targetImage, string path) => throw new NotImplementedException();
}
