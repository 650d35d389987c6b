namespace kvo.database;

/// <summary>Whose side somebody is on, and as what. A support unit is a player's token too.</summary>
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
