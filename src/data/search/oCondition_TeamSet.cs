/*
 * Carries the team state to filter by; one condition covers either true or false.
 */
namespace Filter;

public sealed class oCondition_TeamSet : oConditionBase
{
    public bool setFlg;
}
