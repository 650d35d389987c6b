namespace kvo.database;

/// <summary>What a class wears: the items of the slots A to D.</summary>
public sealed class cEquipmentRankPattern : DataRow
{
    public const int PatternCount = 4;

    public int rank;
    public string[] pattern = ["", "", "", ""];
}
