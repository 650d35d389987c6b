/*
 * Carries the lock state to filter by; one condition covers one of the two states.
 */
namespace Filter;

public sealed class oCondition_Lock : oConditionBase
{
    public bool lockFlg;
}
