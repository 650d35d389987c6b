/*
 * Decides whether a list entry meets one single filter condition.
 */
namespace Filter;

public interface IFilterCondition
{
    bool IsMatch(ISortData data);
}
