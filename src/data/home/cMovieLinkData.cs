namespace kvo.database;

/// <summary>A film that lies outside the game.</summary>
public sealed class cMovieLinkData : DataRow
{
    public string title = "";
    public string url = "";
    public string post_date = "";
    public bool is_normal_hide;

    /// <summary>The date as it was understood when somebody first read it.</summary>
    [NonSerialized] public DateTime? postDateTime;
}
