namespace kvo.battle;

/// <summary>A foe on his way to the core.</summary>
public partial class Enemy(GameSystem battle) : Character(battle)
{
    public override eBattleObjectType ObjectType => throw new NotImplementedException();
}
