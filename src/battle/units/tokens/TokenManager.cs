namespace kvo.battle;

/// <summary>All tokens on the field, except for those that fight like units: these are among the units.</summary>
public sealed class TokenManager(GameSystem battle) : BattleObjectManager<Token, CreateElementTokenData>(battle)
{
    /// <summary>Removes the tokens of a record whose owner has left.</summary>
    public void LostCallTokenOwner(TokenData data)
    {
        foreach (var token in GetBattleObjects())
            if (token.Data == data) token.Lost(InGameObjectData.DestroyType.Fade, isDead: false);
    }

    protected override Token? CreateBattleObject(CreateElementTokenData data)
    {
        Token? token = ((TokenData)data.Data).TokenType switch
        {
            eTokenCategory.Field => new FieldToken(Battle),
            eTokenCategory.Enchant when data.Target is { IsMoving: false } => new EnchantToken(Battle),
            _ => null,
        };
        token?.Setup(data);
        return token;
    }

    /// <summary>The place is free for another token.</summary>
    protected override void ActLost(Token target)
    {
        target.TokenData.Disuse();
        Battle.PlusSortieCount(target.TokenData.SortieCount);
    }

    /// <summary>Tokens don't come back, so their records aren't kept.</summary>
    protected override void AddDeathObject(Token target) { }
}
