namespace kvo.battle;

/// <summary>A shield that takes whole blows in its owner's place, as long as it lasts.</summary>
public sealed class Barrier
{
    public enum Type
    {
        Value = 0,
        Life = 1,
        Power = 2,
        Defense = 3,
    }

    public int Life { get; private set; }
    public bool IsActived => Life > 0;

    /// <summary>A weaker barrier never takes the place of a stronger one.</summary>
    /// <param name="activator">Whose record the percentage is taken of.</param>
    /// <param name="param">Points, or percent of what the type names.</param>
    public void Activate(BattleObject activator, Type type, int param) =>
        Life = Math.Max(Life, CalcLife(activator.Data, type, param));

    public static int CalcLife(CharacterDataBase activator, Type type, int param) => type switch
    {
        Type.Value => param,
        Type.Life => param * activator.Life / 100,
        Type.Power => param * activator.Power / 100,
        Type.Defense => param * activator.Defense / 100,
        _ => 0,
    };

    public void Damage(int damage, BattleObject? attacker)
    {
        int before = Life;
        Life = Math.Max(Life - damage, 0);
        attacker?.Data.Statistics.AddGivenDamage(before - Life);
    }

    public void Deactivate() => Life = 0;
}
