/*
 * Binds the shared ViewLog to the save kind for announcements.
 */
namespace kvo.client.home;

public sealed class AnnounceImageViewLog() : ViewLog(cSaveUtl.SaveKind.ViewAnnounceImageIds)
{
    public static AnnounceImageViewLog Load() => new();
}
