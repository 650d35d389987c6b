namespace kvo.battle;

public sealed partial class TokenManager(GameSystem battle) : BattleObjectManager<Token, CreateElementTokenData>(battle);
