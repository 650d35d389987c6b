namespace kvo.database;

/// <summary>The text of a banner's page, and the shop that accepts its points.</summary>
public sealed class cGachaDetailData
{
    public string enclosure_id = "";
    public int shop_tab_id;
    public string text = "";
}
