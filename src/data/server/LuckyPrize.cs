namespace kvo.database;

/// <summary>What a unit from a banner may bring along.</summary>
public sealed class LuckyPrize
{
    public string enclosure_id = "";
    public int percent; // for each one who comes
    public string prize_type = "";
    public string prize_name = "";
    public int prize_num;
}
