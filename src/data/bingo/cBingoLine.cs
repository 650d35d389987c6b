namespace kvo.database;

public sealed class cBingoLine : DataRow
{
    public int group_id; // cBingoData.table_id
    public int lineType; // eBingoLineType
    public int lineIndex; // 0 to 5, from the top left
    public cBingoLineRewardTable reward = new();
}
