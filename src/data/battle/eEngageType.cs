namespace kvo.database;

/// <summary>The targets that an attack can reach.</summary>
public enum eEngageType
{
    None = 0,
    Ground = 1,
    Fly = 2,
    All = 3,
    Block = 4,
}
