namespace kvo.battle;

/// <summary>A token that clings to a fighter.</summary>
public sealed partial class EnchantToken(GameSystem battle) : Token(battle);
