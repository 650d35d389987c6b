/*
 * Keeps the news and banners of the master data in two lists, which are empty until UpdateSync or
 * UpdateAsync has run. The tables have to be in the cache of DataBaseManager by then. Banners are
 * filtered while loading, not while reading, so one whose event ends later stays listed until the
 * next update. AssetBannerDataRepository offers the banners through IBannerDataRepository.
 */
using System.Globalization;

namespace kvo.client.flow;

/// <summary>News and banners that come with the master data.</summary>
public sealed class NewsDataBase : Singleton<NewsDataBase>
{
    List<NewsData> m_newsDataList = [];
    List<BannerData> m_bannerDataList = [];

    public IReadOnlyList<NewsData> GetNewsDataList() => m_newsDataList;
    public IReadOnlyList<BannerData> GetBannerDataList() => m_bannerDataList;

    public void UpdateSync()
    {
        // The whole query runs before the field is assigned, so a row that can't be converted
        // leaves the previous list in place.
        m_newsDataList = [.. Table<cNewsDataTable>("news_data.asset").table.Select(CreateNewsData)];
        m_bannerDataList = [.. Table<cBannerDataTable>("banner_data.asset").table
            .Where(static row =>
                cTargetPlatformExpand.IsTargetEnvironment((TargetPlatform)row.targetPlatform) && IsOpen(row))
            .Select(CreateBannerData)];
    }

    /// <summary>
    /// Runs on the calling thread in spite of its name: the callbacks are called before it returns.
    /// </summary>
    public void UpdateAsync(Action? onComplete, Action<Exception>? onError)
    {
        try
        {
            UpdateSync();
            onComplete?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error(error, "news and banners");
            onError?.Invoke(error);
        }
    }

    /// <summary>The banner of a festival or a draw is only shown while that is open.</summary>
    static bool IsOpen(cBannerData row) => (TransitionCategory)row.transition switch
    {
        TransitionCategory.QuestEvent =>
            EventDataBase.Instance.FindEventData(festival => festival.tag == row.option) is not { IsReleased: false },
        TransitionCategory.Gacha => !GachaDataBase.Instance.GetEnclosures(isAll: true)
            .Any(group => group.EnclosureId == row.option && !group.Enclosure[0].IsInTerm),
        _ => true,
    };

    /// <summary>
    /// A table missing from the cache throws; UpdateAsync passes that to onError, while UpdateSync
    /// lets it reach the caller.
    /// </summary>
    static T Table<T>(string name) where T : class =>
        DataBaseManager.Instance.LoadFromCache<T>(name) ?? throw new InvalidOperationException($"{name} isn't loaded.");

    /// <summary>
    /// A date without an offset is read as UTC. Both priorities are 0, so no entry created here is
    /// pinned.
    /// </summary>
    static NewsData CreateNewsData(cNewsData row) => new($"{row.id}",
        DateTimeOffset.Parse(row.date, null, DateTimeStyles.AssumeUniversal), (NewsTag)row.tag,
        row.title, row.message, 0, 0);

    static BannerData CreateBannerData(cBannerData row) =>
        new($"{row.id}", row.imagePath, (BannerLocation)row.location, row.transition, row.option,
            (TargetPlatform)row.targetPlatform);
}

public sealed class AssetBannerDataRepository : IBannerDataRepository
{
    public IEnumerable<IBannerData> GetBannerDataList() => NewsDataBase.Instance.GetBannerDataList();

    public void UpdateAsync(Action<IBannerDataRepository>? onComplete, Action<Exception>? onError) =>
        NewsDataBase.Instance.UpdateAsync(() => onComplete?.Invoke(this), onError);
}
