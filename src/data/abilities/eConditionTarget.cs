namespace kvo.database;

/// <summary>The fighter that a condition is about.</summary>
public enum eConditionTarget
{
    None = 0,
    Default = 1,
    SummonPoint = 2,
    Max = 3,
}
