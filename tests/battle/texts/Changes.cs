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
        int[] health = new int[with.All.Length];
        for (int step = 1; step <= steps; step++)
        {
            with.Step();
            without.Step();
            for (int who = 0; who < with.All.Length; who++)
            {
                int[] now = Values(with.All[who]), usual = Values(without.All[who]);
                int[] record = Records(without.All[who].Data);
                for (int what = 0; what < now.Length; what++)
                    if (now[what] != usual[what])
                        Note(who, (Fact)what, (now[what] - usual[what]) * (what < record.Length ? 100.0 / record[what] : 1));

                int gained = with.All[who].Life - without.All[who].Life;
                if (gained != health[who])
                    Note(who, step <= AtOnce ? Fact.Health : Fact.Ticks, gained - health[who]);
                health[who] = gained;
            }
        }
        Points = with.Battle.SortieCostManager.Point - without.Battle.SortieCostManager.Point;
    }

    public int Points { get; set; }

    /// <summary>To whom something of that kind has happened.</summary>
    public IEnumerable<int> Who(Fact what) => m_changes.Keys.Where(key => key.What == what).Select(static key => key.Who);

    public Change Take(int who, Fact what) => m_changes.Remove((who, what), out var change) ? change : default;

    public IEnumerable<string> Untold =>
        m_changes.Select(static entry => $"{entry.Key.What} of {entry.Key.Who} by {entry.Value.Amount:0.#}")
            .Concat(Points == 0 ? [] : [$"{Points} points"]);

    void Note(int who, Fact what, double amount)
    {
        var known = m_changes.GetValueOrDefault((who, what), new(amount, 0));
        m_changes[(who, what)] = known with { Steps = known.Steps + 1 };
    }

    static int[] Values(Character one) =>
    [
        one.Power, one.Defense, one.MagicDefense, one.MaxLife, one.AttackRange, one.AttackInterval, one.AttackSpeed,
        one.MoveSpeed, one.AttackData.BlockNum, one.AttackData.TargetNum, one.Barrier.Life, one.Status.IsStun ? 1 : 0,
        one.Status.IsValid(CharacterStatus.Type.Poison) ? 1 : 0, (int)((one as Player)?.Skill?.GetWaitTime() ?? 0),
    ];

    /// <summary>Of those that are told in percent.</summary>
    static int[] Records(CharacterDataBase one) =>
    [
        one.Power, one.Defense, one.MagicDefense, one.Life, one.AttackRange, one.AttackInterval, one.AttackSpeed,
        one.MoveSpeed,
    ];
}
