/*
 * Keeps the seen album pictures under their own save kind.
 */
namespace kvo.client.home;

public sealed class GalleryImageViewLog() : ViewLog(cSaveUtl.SaveKind.ViewImageGalleryIds)
{
    public static GalleryImageViewLog Load() => new();
}
