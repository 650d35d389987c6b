namespace kvo.database;

/// <summary>A row of the older story tables, which are loaded but not used.</summary>
public sealed class cStoryData : DataRow
{
    public bool isMainChapter;
    public int chapter = -1;
    public string title = "";
    public string message = "";
    public int questTerms = -1;
    public int unitTerms = -1;
    public int phaseTerms = -1;
    public cRewardTable reward = new();
}
