namespace kvo.client.player;

/// <summary>Full-screen announcements, each with its period.</summary>
public sealed class AnnounceImageDataBase : TableSingleton<AnnounceImageDataBase>
{
    List<cAnnounceImageData> m_visibleDataList = [];

    public override void Init()
    {
        var rows = DataBaseManager.Instance.LoadFromCache<cAnnounceImageDataTable>("announce_image_data.asset")?.table;
        m_visibleDataList =
        [
            .. (rows ?? []).OrderBy(static row => row.sort_order).Where(static row =>
                cTargetPlatformExpand.IsTargetEnvironment((TargetPlatform)row.target_platform) && HasDates(row)),
        ];
    }

    /// <summary>
    /// The announcements of the present moment. They are looked for at each call, because they begin and end.
    /// </summary>
    public IEnumerable<cAnnounceImageData> GetVisibleDatas() =>
        m_visibleDataList.Where(static row => ClientTime.IsInRange(row.StartDateTime, row.EndDateTime));

    static bool HasDates(cAnnounceImageData row)
    {
        try
        {
            _ = (row.StartDateTime, row.EndDateTime);
            return true;
        }
        catch (FormatException error)
        {
            Log.Error($"announcement {row.id}: {error.Message}");
            return false;
        }
    }
}

public static class cAnnounceImageDataExpand
{
    extension(cAnnounceImageData row)
    {
        /// <summary>The beginning of the announcement; null if it has none.</summary>
        public DateTime? StartDateTime => row.Term.Start;
        public DateTime? EndDateTime => row.Term.End;
        (DateTime? Start, DateTime? End) Term =>
            ClientTime.TermIfOver(ref row.startDateTime, row.start_date, ref row.endDateTime, row.end_date);
    }
}
