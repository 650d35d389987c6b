namespace kvo.database;

/// <summary>Loaded with the others, but not used.</summary>
public sealed class cAdditionalLoginBonusData : DataRow
{
    public string rank = "";
    public int needStone;
    public int overStoneInterval;
    public int overStoneLimit;
    public string itemType = "";
    public int itemIndex;
    public int itemCount;
}
