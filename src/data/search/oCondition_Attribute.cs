/*
 * Carries the attribute number to filter by, next to the key inherited from oConditionBase.
 */
namespace Filter;

public sealed class oCondition_Attribute : oConditionBase
{
    public int attribute;
}
