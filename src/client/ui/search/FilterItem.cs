/*
 * Holds one filter condition with its label and icon; only Enabled changes after construction, and
 * Reset always switches it off.
 */
namespace Filter;

public sealed class FilterItem(string id, string name, eFilterCategory category, IFilterCondition condition,
    string iconPath) : IFilterItem
{
    public string Id => id;
    public string Name => name;
    public bool Enabled { get; set; }
    public eFilterCategory Category => category;
    public IFilterCondition Condition => condition;
    public string IconPath => iconPath;

    public void Reset() => Enabled = false;
}
