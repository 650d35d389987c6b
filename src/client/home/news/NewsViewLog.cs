namespace kvo.client.home;

/// <summary>Remembers the news that the player saw in the list last time.</summary>
public static class NewsViewLog
{
    public static void SetLogNews(IEnumerable<INewsData> news) =>
        cSaveUtl.Save(string.Concat(news.Select(static item => "," + item.Id)), cSaveUtl.SaveKind.ViewInfoIds);

    public static bool IsAnyNotViewNews(IEnumerable<INewsData> news)
    {
        var viewed = cSaveUtl.Load(cSaveUtl.SaveKind.ViewInfoIds, "")!.Split(',');
        return news.Any(item => !viewed.Contains(item.Id));
    }
}
