namespace kvo.database;

/// <summary>What a card stands for.</summary>
public enum CardType
{
    Unit = 1,
    Token = 2,
}
