/*
 * Init builds both lists once, and the getters only hand them out; before that they are empty. The
 * flat list is made from the groups, so both have the same order.
 */
namespace kvo.client.player;

/// <summary>The pictures of the gallery that may be shown, newest days first.</summary>
public sealed class GalleryDataBase : TableSingleton<GalleryDataBase>
{
    GalleryDateGropedData[] m_dateGroupedDataList = [];
    cGalleryData[] m_visibleDataList = [];

    public override void Init()
    {
        // Hidden rows go before grouping, so no group is empty. The key includes the title: two
        // titles on one day make two groups, ordered by the id of their first row in the table.
        m_dateGroupedDataList =
        [
            .. MasterData.Table<cGalleryDataTable>(MasterDataTables.FILE_NAME_GALLERY_DATA).table
                .Where(static row => !row.is_normal_hide)
                .GroupBy(static row => (row.date, row.header_title))
                .OrderByDescending(static group => DateOf(group.Key.date)).ThenBy(static group => group.First().id)
                .Select(static group => new GalleryDateGropedData(
                    DateOf(group.Key.date), group.Key.header_title,
                    [.. group.OrderBy(static row => row.sort_order).ThenBy(static row => row.id)])),
        ];
        m_visibleDataList = [.. m_dateGroupedDataList.SelectMany(static group => group.DataList)];
    }

    public IReadOnlyList<GalleryDateGropedData> GetDateGroupedDataList() => m_dateGroupedDataList;
    public IReadOnlyList<cGalleryData> GetVisibleDataList() => m_visibleDataList;
    public IEnumerable<int> GetIdList() => m_visibleDataList.Select(static row => row.id);

    /// <summary>
    /// A date that gives null becomes the earliest possible one, so its group comes last.
    /// </summary>
    static DateTime DateOf(string text) => ClientTime.Parse(text) ?? DateTime.MinValue;
}
