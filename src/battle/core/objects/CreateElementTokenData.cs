namespace kvo.battle;

public sealed class CreateElementTokenData : CreateElementPlayerData
{
    /// <summary>
    /// A token that the player puts on a circle or a free place. It belongs to whoever stands there.
    /// </summary>
    public CreateElementTokenData(TokenData data, eBattleObjectType parent, SummonPoint? point, Vector2 pos)
        : base(data, point)
    {
        Target = point?.GetSummonCharacter();
        Parent = parent;
        Pos = pos;
    }

    /// <summary>A token that a talent gives to somebody.</summary>
    public CreateElementTokenData(TokenData data, Character target, bool isSummon) : base(data, null)
    {
        Target = target;
        Parent = target.ObjectType;
        IsSummon = isSummon;
    }

    /// <summary>The character to whom the token belongs.</summary>
    public Character? Target { get; set; }

    /// <summary>The side on which it fights.</summary>
    public eBattleObjectType Parent { get; set; }
    public Vector2 Pos { get; set; }

    /// <summary>Whether it begins with its motion of appearing.</summary>
    public bool IsSummon { get; set; }
}
