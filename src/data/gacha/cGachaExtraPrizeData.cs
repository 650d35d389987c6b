namespace kvo.database;

/// <summary>Something that comes with every draw.</summary>
public sealed class cGachaExtraPrizeData
{
    public string group_id = "";
    public int no;
    public int prize_num;
    public string prize_type = "";
    public string prize_name = "";
}
