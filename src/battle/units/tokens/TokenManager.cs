namespace kvo.battle;

public sealed partial class TokenManager(GameSystem battle) : BattleObjectManager<Token, CreateElementTokenData>(battle)
{
    /// <summary>Tokens that attack.</summary>
    public IEnumerable<Token> GetAttackTokens() => throw new NotImplementedException();

    /// <summary>Whoever had made tokens from this record is gone, and so are they.</summary>
    public void LostCallTokenOwner(TokenData data) => throw new NotImplementedException();
}
