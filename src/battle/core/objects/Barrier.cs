namespace kvo.battle;

/// <summary>A barrier takes whole blows in place of its owner, as long as it lasts.</summary>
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

    /// <summary>Activates a barrier, unless the present one is stronger.</summary>
    /// <param name="activator">The character of whose values the percentage is taken.</param>
    /// <param name="param">Points, or percent of the value that the type names.</param>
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
