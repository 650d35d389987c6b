namespace kvo.battle;

/// <summary>All tokens of the field. Those that fight like units are among the units.</summary>
public sealed class TokenManager(GameSystem battle) : BattleObjectManager<Token, CreateElementTokenData>(battle)
{
    /// <summary>Whoever had made tokens from this record is gone, and so are they.</summary>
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

    /// <summary>Its place is free for another one.</summary>
    protected override void ActLost(Token target)
    {
        target.TokenData.Disuse();
        Battle.PlusSortieCount(target.TokenData.SortieCount);
    }

    /// <summary>Nobody brings tokens back.</summary>
    protected override void AddDeathObject(Token target) { }
}
