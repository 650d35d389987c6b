namespace kvo.database;

/// <summary>A tab of a shop, and the currency that is shown above it.</summary>
public sealed class cShopTab : DataRow
{
    public int window_type; // eShopWindowType
    public string tab_name = "";
    public int priority;
    public string main_draw_wallet_category = "";
    public string main_draw_wallet_name = "";
    public string sub_draw_wallet_category = "";
    public string sub_draw_wallet_name = "";
    public string startDate = "";
    public string endDate = "";
    public int sort_priority;
}
