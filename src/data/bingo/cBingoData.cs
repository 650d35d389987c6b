namespace kvo.database;

/// <summary>A bingo campaign with its prices, pictures and rewards.</summary>
public sealed class cBingoData : DataRow
{
    public string name = "";
    public string box_message = "";
    public string price_category = "";
    public string price_name = "";
    public int price;
    public string dupli_category = "";
    public string dupli_name = "";
    public int dupli_point;
    public int table_id;
    public string button_resources = "";
    public string title_logo_resources = "";
    public string bg_resources = "";
    public int resource_id;
    public string start_dt = "";
    public string end_dt = "";
    public cBingoCompleteRewardTable rewards = new();

    /// <summary>Both dates, parsed when they are first read.</summary>
    [NonSerialized] public DateTime? startDateTime;
    [NonSerialized] public DateTime? endDateTime;
}
