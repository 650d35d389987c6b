namespace kvo.client.home;

/// <summary>The pictures of the gallery. Their order comes with the gallery page.</summary>
public sealed class GalleryDataBase : Singleton<GalleryDataBase>
{
    public cGalleryDataTable Table { get; private set; } = new();

    public void Init() => Table = MasterData.Table<cGalleryDataTable>(MasterDataTables.FILE_NAME_GALLERY_DATA);
}
