namespace kvo.database;

/// <summary>An old event that stays open for good.</summary>
public sealed class cSubStoryData : DataRow
{
    public int event_id;
    public int chapter;
    public int shop_id;
    public string point_name = "";
    public string event_date = "";
    public string outline_text = "";
}
