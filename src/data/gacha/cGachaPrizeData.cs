namespace kvo.database;

public sealed class cGachaPrizeData
{
    public string table_id = "";
    public int no; // the server's rates refer to it
    public int prize_num;
    public string prize_type = "";
    public string prize_name = "";
    public bool pickup;
    public bool status; // shown on the banner
}
