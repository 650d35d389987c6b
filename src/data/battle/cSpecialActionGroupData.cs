namespace kvo.database;

/// <summary>Special actions that follow each other.</summary>
public sealed class cSpecialActionGroupData : DataRow
{
    public const int SpecialActionCount = 5;

    public cSpecialActionGroupParam[] groupParams = new cSpecialActionGroupParam[SpecialActionCount];

    public cSpecialActionGroupData()
    {
        for (int i = 0; i < SpecialActionCount; i++) groupParams[i] = new cSpecialActionGroupParam();
    }

    public cSpecialActionGroupParam? GetGroupParam(int step) => step < groupParams.Length ? groupParams[step] : null;

    /// <summary>The first empty entry is still reached once; after it the group has ended.</summary>
    public bool IsFinish(int step)
    {
        int end = Array.FindIndex(groupParams, entry => entry.specialActionId == 0);
        return (end < 0 ? groupParams.Length - 1 : end) < step;
    }
}
