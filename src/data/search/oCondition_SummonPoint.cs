/*
 * Carries the summon point type to filter by, typed with the enum from kvo.database.
 */
using kvo.database;

namespace Filter;

public sealed class oCondition_SummonPoint : oConditionBase
{
    public eSummonPointType summonPoint;
}
