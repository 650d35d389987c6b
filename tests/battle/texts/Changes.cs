namespace kvo.battle.tests.texts;

/// <summary>What can change about somebody. The first ones are values of his.</summary>
enum Fact
{
    Power, Defense, MagicDefense, Life, Range, Interval, Motion, Speed, Block, Targets, Barrier, Stun, Poison, Wait,

    /// <summary>Life that is lost or won at once.</summary>
    Health,

    /// <summary>The same, again and again.</summary>
    Ticks,
}

/// <param name="Amount">Percent of the value that his record tells; otherwise the number itself.</param>
/// <param name="Steps">How long; for <see cref="Fact.Ticks"/> how often.</param>
readonly record struct Change(double Amount, int Steps);

/// <summary>
/// All that went otherwise in a battle than in its twin, in which one thing less happened. Whoever reads about a change
/// takes it out: what is left, nobody was told of.
/// </summary>
sealed class Changes
{
    /// <summary>Whatever happens so soon is the deed itself, and not what follows from it.</summary>
    const int AtOnce = 3;

    readonly Dictionary<(int Who, Fact What), Change> m_changes = [];

    public Changes(Cast with, Cast without, int steps)
    {
        int[] health = [.. with.All.Zip(without.All, static (one, twin) => one.Life - twin.Life)];
        for (int step = 1; step <= steps; step++)
        {
            with.Step();
            without.Step();
            for (int who = 0; who < with.All.Length; who++)
            {
                var (one, twin) = (with.All[who], without.All[who]);
                for (var what = Fact.Power; what < Fact.Health; what++)
                    if (Of(one, twin, what) is var change and not 0) Note(who, what, change);

                int gained = one.Life - twin.Life;
                if (gained != health[who])
                    Note(who, step <= AtOnce ? Fact.Health : Fact.Ticks, gained - health[who]);
                health[who] = gained;
            }
        }
        Points = with.Battle.SortieCostManager.Point - without.Battle.SortieCostManager.Point;
    }

    public int Points { get; set; }

    /// <summary>To whom something of that kind has happened.</summary>
    public IEnumerable<int> Who(Fact what) =>
        m_changes.Keys.Where(key => key.What == what).Select(static key => key.Who);

    public Change Take(int who, Fact what) => m_changes.Remove((who, what), out var change) ? change : default;

    public IEnumerable<string> Untold =>
        m_changes.Select(static entry => $"{entry.Key.What} of {entry.Key.Who} by {entry.Value.Amount:0.#}")
            .Concat(Points == 0 ? [] : [$"{Points} points"]);

    void Note(int who, Fact what, double amount)
    {
        var known = m_changes.GetValueOrDefault((who, what), new(amount, 0));
        m_changes[(who, what)] = known with { Steps = known.Steps + 1 };
    }

    /// <summary>Percent for those of which a record tells the usual value.</summary>
    public static double Of(Character one, Character twin, Fact what)
    {
        int change = Value(one, what) - Value(twin, what);
        return Record(twin.Data, what) is { } usual and not 0 ? 100.0 * change / usual : change;
    }

    public static int Value(Character one, Fact what) => what switch
    {
        Fact.Power => one.Power,
        Fact.Defense => one.Defense,
        Fact.MagicDefense => one.MagicDefense,
        Fact.Life => one.MaxLife,
        Fact.Range => one.AttackRange,
        Fact.Interval => one.AttackInterval,
        Fact.Motion => one.AttackSpeed,
        Fact.Speed => one.MoveSpeed,
        Fact.Block => one.AttackData.BlockNum,
        Fact.Targets => one.AttackData.TargetNum,
        Fact.Barrier => one.Barrier.Life,
        Fact.Stun => one.Status.IsStun ? 1 : 0,
        Fact.Poison => one.Status.IsValid(CharacterStatus.Type.Poison) ? 1 : 0,
        _ => (int)((one as Player)?.Skill?.GetWaitTime() ?? 0),
    };

    static int? Record(CharacterDataBase one, Fact what) => what switch
    {
        Fact.Power => one.Power,
        Fact.Defense => one.Defense,
        Fact.MagicDefense => one.MagicDefense,
        Fact.Life => one.Life,
        Fact.Range => one.AttackRange,
        Fact.Interval => one.AttackInterval,
        Fact.Motion => one.AttackSpeed,
        Fact.Speed => one.MoveSpeed,
        _ => null,
    };
}
