namespace kvo.database;

/// <summary>How likely a prize of a draw is.</summary>
public sealed class PrizeRate
{
    public string table_id = "";
    public int no;
    public float rate; // percent
}
