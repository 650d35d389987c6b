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

    /// <summary>The fighters with a change of this kind.</summary>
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

    /// <summary>The change, in percent for values whose usual number is in the record.</summary>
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
