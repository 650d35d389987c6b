namespace kvo.client.resources;

/// <summary>Full-screen announcements, each in its period.</summary>
public sealed class AnnounceImageDataBase : Singleton<AnnounceImageDataBase>
{
    List<cAnnounceImageData> m_visibleDataList = [];

    public void Init() =>
        m_visibleDataList = [.. (DataBaseManager.Instance.LoadFromCache<cAnnounceImageDataTable>("announce_image_data.asset")?.table ?? [])
            .OrderBy(static row => row.sort_order)
            .Where(static row => cTargetPlatformExpand.IsTargetEnvironment((TargetPlatform)row.target_platform))];

    /// <summary>Asked anew at each reading: an image may begin or end meanwhile.</summary>
    public IEnumerable<cAnnounceImageData> GetVisibleDatas() =>
        m_visibleDataList.Where(static row => ClientTime.IsInRange(ClientTime.Parse(row.start_date), ClientTime.Parse(row.end_date)));
}
