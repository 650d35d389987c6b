namespace kvo.battle;

/// <summary>A unit that the player has sent out.</summary>
public sealed partial class Player(GameSystem battle) : Character(battle)
{
    public override eBattleObjectType ObjectType => eBattleObjectType.Player;

    /// <summary>Where he stands, or where he goes.</summary>
    public SummonPoint? SummonPoint { get; internal set; }

    /// <summary>The quest placed him; nothing is given back when he falls.</summary>
    public bool IsNPC { get; set; }

    /// <summary>What his death costs the core.</summary>
    public int DeadCoreDamage { get; set; }

    /// <summary>The player can't call him home.</summary>
    public bool IsEvacuateBan { get; set; }

    public bool IsEnchantBan => throw new NotImplementedException();

    /// <summary>What the player gets back when he calls him home.</summary>
    public int GetEvacuateCost() => throw new NotImplementedException();
}
