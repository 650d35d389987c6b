namespace kvo.database;

/// <summary>The kind and the side of a fighter. A support unit is also a token of the player.</summary>
[Flags]
public enum eBattleObjectType
{
    None = 0,
    Character = 1,
    Player = 2,
    Enemy = 4,
    Token = 8,
    Boss = 16,
    Bom = 32,
}
