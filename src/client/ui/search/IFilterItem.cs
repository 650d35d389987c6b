namespace Filter;

/// <summary>A condition that the player can switch on.</summary>
public interface IFilterItem
{
    string Id { get; }
    string Name { get; }
    bool Enabled { get; set; }
    eFilterCategory Category { get; }
    IFilterCondition Condition { get; }
    string IconPath { get; }
    void Reset();
}
