namespace kvo.database;

/// <summary>A picture of the gallery; rows of one date share a heading.</summary>
public sealed class cGalleryData : DataRow
{
    public string date = "";
    public string header_title = "";
    public string title = "";
    public bool is_normal_hide;
    public int sort_order;
}
