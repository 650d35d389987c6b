namespace kvo.database;

/// <summary>A picture that covers the home screen once.</summary>
public sealed class cAnnounceImageData : DataRow
{
    public string start_date = "";
    public string end_date = "";
    public int target_platform; // TargetPlatform
    public int sort_order;

    /// <summary>Both dates, parsed when they are first read.</summary>
    [NonSerialized] public DateTime? startDateTime;
    [NonSerialized] public DateTime? endDateTime;
}
