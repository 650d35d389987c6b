/*
 * Describes one step of a cSpecialActionGroupData, which creates an instance for each of its
 * steps.
 */
namespace kvo.database;

public sealed class cSpecialActionGroupParam
{
    public const int SpecialActionParamCount = 1;

    /// <summary>
    /// 0 makes IsFinish report the end of the group at this step.
    /// </summary>
    public int specialActionId;
    public int[] specialActionParams = new int[SpecialActionParamCount];
}
