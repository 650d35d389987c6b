/*
 * Loads announcement sprites by id (7 becomes announce_00007.png) until Unload clears them.
 */
namespace kvo.client.home;

public sealed class AnnounceImageLoader : AbstractIdBasedAssetLoader<AnnounceImageLoader, Sprite>
{
    protected override string PathFormat => "AnnounceImage/Main/announce_{0:D5}.png";

    public void Unload() => ClearAssets();
}
