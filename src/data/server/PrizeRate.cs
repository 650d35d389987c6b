namespace kvo.database;

/// <summary>The chance of a prize in a draw.</summary>
public sealed class PrizeRate
{
    public string table_id = "";
    public int no;
    public float rate; // percent
}
