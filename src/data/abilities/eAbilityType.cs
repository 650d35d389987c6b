namespace kvo.database;

/// <summary>The tables that abilities lie in.</summary>
public enum eAbilityType
{
    Normal = 1,
    Pray = 2,
    Extra = 3,
}
