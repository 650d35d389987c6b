namespace kvo.battle;

public sealed class CreateElementTokenData : CreateElementPlayerData
{
    /// <summary>One that the player puts on a point or a free place; it belongs to whoever stands there.</summary>
    public CreateElementTokenData(TokenData data, eBattleObjectType parent, SummonPoint? point, Vector2 pos)
        : base(data, point)
    {
        Target = point?.GetSummonCharacter();
        Parent = parent;
        Pos = pos;
    }

    /// <summary>One that a talent gives to somebody.</summary>
    public CreateElementTokenData(TokenData data, Character target, bool isSummon) : base(data, null)
    {
        Target = target;
        Parent = target.ObjectType;
        IsSummon = isSummon;
    }

    /// <summary>Whose token it is.</summary>
    public Character? Target { get; set; }

    /// <summary>On whose side it fights.</summary>
    public eBattleObjectType Parent { get; set; }
    public Vector2 Pos { get; set; }

    /// <summary>It begins with its motion of appearing.</summary>
    public bool IsSummon { get; set; }
}
