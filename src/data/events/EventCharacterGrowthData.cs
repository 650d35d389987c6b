namespace kvo.database;

/// <summary>What a unit gets when the player has won enough stars of a festival.</summary>
public sealed class EventCharacterGrowthData : DataRow
{
    public int event_id;
    public int card_id;
    public int star_count;
    public string category = "";
    public int value;
    public string list_text = "";
    public string get_text = "";
}
