namespace kvo.database;

/// <summary>The gear of a class: the items for the slots A to D.</summary>
public sealed class cEquipmentRankPattern : DataRow
{
    public const int PatternCount = 4;

    public int rank;
    public string[] pattern = ["", "", "", ""];
}
