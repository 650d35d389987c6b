namespace kvo.database;

/// <summary>What a card represents.</summary>
public enum CardType
{
    Unit = 1,
    Token = 2,
}
