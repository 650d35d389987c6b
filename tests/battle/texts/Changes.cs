namespace kvo.battle.tests.texts;

/// <summary>The things that can change about a fighter. The first ones are its values.</summary>
enum Fact
{
    Power, Defense, MagicDefense, Life, Range, Interval, Motion, Speed, Block, Targets, Barrier, Stun, Poison, Wait,

    /// <summary>Life that is lost or won at once.</summary>
    Health,

    /// <summary>Life that is lost or won repeatedly.</summary>
    Ticks,
}

/// <param name="Amount">Percent of the value in the record, or the number itself.</param>
/// <param name="Steps">The duration; for <see cref="Fact.Ticks"/> the number of repetitions.</param>
readonly record struct Change(double Amount, int Steps);

/// <summary>
/// All differences between a battle and a second one in which the tested thing didn't happen. Each difference that the
/// text explains is removed; all that are left are missing in the text.
/// </summary>
sealed class Changes
{
    /// <summary>Changes within this number of steps are the effect itself, not its consequences.</summary>
    const int AtOnce = 3;

    readonly Dictionary<(int Who, Fact What), Change> m_changes = [];

    public Changes(Cast with, Cast without, int steps)
    {
        int[] health = [.. with.All.Zip(without.All, static (fighter, twin) => fighter.Life - twin.Life)];
        for (int step = 1; step <= steps; step++)
        {
            with.Step();
            without.Step();
            for (int who = 0; who < with.All.Length; who++)
            {
                var (fighter, twin) = (with.All[who], without.All[who]);
                for (var what = Fact.Power; what < Fact.Health; what++)
                    if (Of(fighter, twin, what) is var change and not 0) Note(who, what, change);

                int gained = fighter.Life - twin.Life;
                if (gained != health[who])
                    Note(who, step <= AtOnce ? Fact.Health : Fact.Ticks, gained - health[who]);
                health[who] = gained;
            }
        }
        Points = with.Battle.SortieCostManager.Point - without.Battle.SortieCostManager.Point;
    }

    public int Points { get; set; }

    /// <summary>The fighters with a change of this kind.</summary>
    public IEnumerable<int> Who(Fact what) =>
        m_changes.Keys.Where(key => key.What == what).Select(static key => key.Who);

    public Change Take(int who, Fact what) => m_changes.Remove((who, what), out var change) ? change : default;

    public IEnumerable<string> Unexplained =>
        m_changes.Select(static entry => $"{entry.Key.What} of {entry.Key.Who} by {entry.Value.Amount:0.#}")
            .Concat(Points == 0 ? [] : [$"{Points} points"]);

    void Note(int who, Fact what, double amount)
    {
        var known = m_changes.GetValueOrDefault((who, what), new(amount, 0));
        m_changes[(who, what)] = known with { Steps = known.Steps + 1 };
    }

    /// <summary>The change, in percent for values whose usual number is in the record.</summary>
    public static double Of(Character fighter, Character twin, Fact what)
    {
        int change = Value(fighter, what) - Value(twin, what);
        return Record(twin.Data, what) is { } usual and not 0 ? 100.0 * change / usual : change;
    }

    public static int Value(Character fighter, Fact what) => what switch
    {
        Fact.Power => fighter.Power,
        Fact.Defense => fighter.Defense,
        Fact.MagicDefense => fighter.MagicDefense,
        Fact.Life => fighter.MaxLife,
        Fact.Range => fighter.AttackRange,
        Fact.Interval => fighter.AttackInterval,
        Fact.Motion => fighter.AttackSpeed,
        Fact.Speed => fighter.MoveSpeed,
        Fact.Block => fighter.AttackData.BlockNum,
        Fact.Targets => fighter.AttackData.TargetNum,
        Fact.Barrier => fighter.Barrier.Life,
        Fact.Stun => fighter.Status.IsStun ? 1 : 0,
        Fact.Poison => fighter.Status.IsValid(CharacterStatus.Type.Poison) ? 1 : 0,
        _ => (int)((fighter as Player)?.Skill?.GetWaitTime() ?? 0),
    };

    static int? Record(CharacterDataBase fighter, Fact what) => what switch
    {
        Fact.Power => fighter.Power,
        Fact.Defense => fighter.Defense,
        Fact.MagicDefense => fighter.MagicDefense,
        Fact.Life => fighter.Life,
        Fact.Range => fighter.AttackRange,
        Fact.Interval => fighter.AttackInterval,
        Fact.Motion => fighter.AttackSpeed,
        Fact.Speed => fighter.MoveSpeed,
        _ => null,
    };
}
