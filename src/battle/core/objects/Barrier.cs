namespace kvo.battle;

/// <summary>A shield that takes whole blows in its owner's place, as long as it lasts.</summary>
public sealed partial class Barrier
{
    public enum Type
    {
        Value = 0,
        Life = 1,
        Power = 2,
        Defense = 3,
    }

    public bool IsActived => throw new NotImplementedException();
    public int Life => throw new NotImplementedException();

    /// <summary>A weaker barrier never takes the place of a stronger one.</summary>
    public void Activate(BattleObject activator, Type type, int param) => throw new NotImplementedException();
    public void Damage(int damage, BattleObject? attacker) => throw new NotImplementedException();
    public void Deactivate() => throw new NotImplementedException();
}
