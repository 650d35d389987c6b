namespace kvo.database;

/// <summary>Whom a condition looks at.</summary>
public enum eConditionTarget
{
    None = 0,
    Default = 1,
    SummonPoint = 2,
    Max = 3,
}
