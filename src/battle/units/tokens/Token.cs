namespace kvo.battle;

/// <summary>A thing that fights for somebody, such as a trap or a lantern.</summary>
public abstract partial class Token(GameSystem battle) : BattleObject(battle)
{
    public override eBattleObjectType ObjectType => throw new NotImplementedException();
}
