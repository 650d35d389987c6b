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

    /// <summary>Whether the group has ended. It ends with its first empty entry.</summary>
    public bool IsFinish(int step) => GetGroupParam(step) is null or { specialActionId: 0 };
}
