namespace kvo.client.home;

/// <summary>The pictures of the gallery. Their order comes with the gallery page.</summary>
public sealed class GalleryDataBase : Singleton<GalleryDataBase>
{
    public cGalleryDataTable Table { get; private set; } = new();

    public void Init() => Table = MasterData.Table<cGalleryDataTable>(MasterDataTables.FILE_NAME_GALLERY_DATA);

    /// <summary>Of the pictures that everybody may see.</summary>
    public IEnumerable<int> GetIdList() => Table.table.Where(static row => !row.is_normal_hide).Select(static row => row.id);
}
