/*
 * Carries one hit type to filter by, stored as a plain number.
 */
namespace Filter;

public sealed class oCondition_HitType : oConditionBase
{
    public int hitType; // eDamageCalcType
}
