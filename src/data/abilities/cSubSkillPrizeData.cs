namespace kvo.database;

/// <summary>An ability that a quest may give.</summary>
public sealed class cSubSkillPrizeData
{
    public string tableId = "";
    public int subSkillId;
    public int limitation; // above 0: only so many times, and only one such prize a table
    public string nextTableId = ""; // takes over once that prize is won
    public bool isFeatured;
}
