namespace kvo.database;

/// <summary>What a banner's page says, and the shop that takes its points.</summary>
public sealed class cGachaDetailData
{
    public string enclosure_id = "";
    public int shop_tab_id;
    public string text = "";
}
