namespace kvo.battle;

/// <summary>A token that stands on the ground.</summary>
public sealed partial class FieldToken(GameSystem battle) : Token(battle);
