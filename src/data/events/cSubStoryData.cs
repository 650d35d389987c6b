namespace kvo.database;

/// <summary>A former festival that can always be played.</summary>
public sealed class cSubStoryData : DataRow
{
    public int event_id;
    public int chapter;
    public int shop_id;
    public string point_name = "";
    public string event_date = "";
    public string outline_text = "";
}
