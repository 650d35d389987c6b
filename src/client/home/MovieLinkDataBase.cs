namespace kvo.client.home;

/// <summary>Links to films. Their order comes with their page.</summary>
public sealed class MovieLinkDataBase : Singleton<MovieLinkDataBase>
{
    public cMovieLinkDataTable Table { get; private set; } = new();

    public void Init() => Table = MasterData.Table<cMovieLinkDataTable>(MasterDataTables.FILE_NAME_MOVIE_LINK_DATA);

    /// <summary>Of the links that everybody may see.</summary>
    public IEnumerable<int> GetIdList() => Table.table.Where(static row => !row.is_normal_hide).Select(static row => row.id);
}
