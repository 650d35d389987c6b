/*
 * Filters and sorts the table once in Init; the getters then give that array, or its ids in the
 * same order.
 */
namespace kvo.client.player;

/// <summary>Links to films that may be shown, newest first.</summary>
public sealed class MovieLinkDataBase : TableSingleton<MovieLinkDataBase>
{
    cMovieLinkData[] m_postDateOrderedData = [];

    /// <summary>
    /// The sort is stable, so links with equal dates keep the order of the table.
    /// </summary>
    public override void Init() => m_postDateOrderedData =
    [
        .. MasterData.Table<cMovieLinkDataTable>(MasterDataTables.FILE_NAME_MOVIE_LINK_DATA).table
            .Where(static row => !row.is_normal_hide)
            .OrderByDescending(static row => ClientTime.ParseIfNull(ref row.postDateTime, row.post_date)),
    ];

    public IReadOnlyList<cMovieLinkData> GetPostDateOrderedData() => m_postDateOrderedData;
    public IEnumerable<int> GetIdList() => m_postDateOrderedData.Select(static row => row.id);
}
