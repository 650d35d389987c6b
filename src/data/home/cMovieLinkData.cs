namespace kvo.database;

/// <summary>A film outside of the game.</summary>
public sealed class cMovieLinkData : DataRow
{
    public string title = "";
    public string url = "";
    public string post_date = "";
    public bool is_normal_hide;

    /// <summary>The date, parsed when it is first read.</summary>
    [NonSerialized] public DateTime? postDateTime;
}
