using System.Text.RegularExpressions;

namespace kvo.battle.tests.texts;

/// <summary>
/// Reads a text phrase by phrase, and compares each with what has happened. An unknown phrase is an error, and so is a
/// change that no phrase explains.
/// <para>New skills usually consist of known phrases. For others, add a line: the parts in brackets are passed to its
/// check, which usually calls <see cref="Expect"/> for the targets that the text has named last.</para>
/// </summary>
sealed partial class Reading
{
    /// <summary>Values are whole numbers and may be small, so some tolerance is needed.</summary>
    const double Tolerance = 1.5, SecondsTolerance = 0.1;

    /// <summary>Begins a battle with the tested thing, and a second one without it.</summary>
    readonly Func<bool, (Cast With, Cast Without)> m_begin;
    readonly int m_steps;

    /// <summary>The second battle, in which nobody is changed.</summary>
    Cast m_cast;
    Changes m_changes;
    int[] m_whom = [Cast.Me];
    double? m_seconds;

    /// <param name="begin">Called with whether the owner shall fight.</param>
    /// <param name="steps">For how many steps everybody is watched.</param>
    public Reading(Func<bool, (Cast With, Cast Without)> begin, int steps)
    {
        (m_begin, m_steps) = (begin, steps);
        (var cast, m_cast) = begin(false);
        m_changes = new(cast, m_cast, steps);
    }

    public List<string> Faults { get; } = [];

    Player Owner => m_cast.Owner;
    int[] Foes => [.. Enumerable.Range(Cast.FirstFoe, Cast.Foes)];
    int[] FoesInReach => [.. Foes.Where(foe => Owner.InRange(m_cast.All[foe]))];

    public void Read(string text)
    {
        for (int place = 0; place < text.Length;)
        {
            var (match, check) = AbilityPhrases.Concat(Phrases)
                .Select(phrase => (phrase.Words.Match(text, place), phrase.Check))
                .FirstOrDefault(static found => found.Item1.Success);
            if (match is null)
            {
                Faults.Add($"no phrase begins with \"{text[place..]}\"");
                return;
            }
            check(this, [.. match.Groups.Values.Skip(1).Select(static group => group.Value)]);
            place += match.Length;
        }
        // After firing a skill, its owner has to wait again.
        m_changes.Take(Cast.Me, Fact.Wait);
        Faults.AddRange(m_changes.Unexplained.Select(static change => $"the text says nothing about {change}"));
    }

    static (Regex, Action<Reading, string[]>) Phrase(string words, Action<Reading, string[]> check) =>
        (new($@"\G(?:{words})"), check);

    static double Number(string text) => double.Parse(text);
    static int Whole(string text) => int.Parse(text);

    static Fact FactOf(string value) => value switch
    {
        "攻撃" => Fact.Power,
        "防御" => Fact.Defense,
        "魔防" => Fact.MagicDefense,
        "射程" => Fact.Range,
        "攻撃間隔" => Fact.Interval,
        _ => Fact.Life,
    };

    /// <summary>The fighters that a blow has hit. The text doesn't say how far it reaches.</summary>
    int[] Struck(int atLeast)
    {
        int[] struck = [.. m_changes.Who(Fact.Health).Where(static who => who >= Cast.FirstFoe).Order()];
        if (struck.Length < atLeast) Faults.Add($"reaches only {struck.Length}");
        return struck;
    }

    void Hit(int power) => Expect(Fact.Health, Cast.FoeDefense - power);

    void Slow(double? seconds, double? percent)
    {
        Expect(Fact.Interval, percent, seconds, isPlus: true);
        Expect(Fact.Motion, -percent, seconds, isPlus: false);
        Expect(Fact.Speed, -percent, seconds, isPlus: false);
    }

    void ExpectShare(Fact what, double percent)
    {
        foreach (int who in m_whom)
            Compare(who, what, m_cast.All[who].MaxLife * percent / 100, null, isPlus: true);
    }

    void Hasten(int[] whom, double seconds)
    {
        foreach (int who in whom) Compare(who, Fact.Wait, -seconds * 30, null, isPlus: false);
    }

    void TakePoints(int points)
    {
        if (m_changes.Points != points) Faults.Add($"{points} points were {m_changes.Points}");
        m_changes.Points = 0;
    }

    void Expect(Fact what, double? amount, double? seconds = null, bool isPlus = true)
    {
        foreach (int who in m_whom) Compare(who, what, amount, seconds ?? m_seconds, isPlus);
    }

    void Compare(int who, Fact what, double? amount, double? seconds, bool isPlus)
    {
        var change = m_changes.Take(who, what);
        bool fits = amount is { } expected
            ? Math.Abs(change.Amount - expected) <= Math.Max(Tolerance, Math.Abs(expected) / 200)
            : isPlus ? change.Amount > 0 : change.Amount < 0;
        if (!fits) Faults.Add($"{what} of {who}: {change.Amount:0.#}, stated {amount:0.#}");

        // Healthy fighters can't be healed any more, and an effect of every second may begin with the first second or
        // after it.
        bool isTick = what == Fact.Ticks;
        if (seconds is not { } stated || what == Fact.Health || (isTick && who == Cast.Me)) return;

        double lasted = isTick ? change.Steps : change.Steps / 30.0;
        if (Math.Abs(lasted - stated) > (isTick ? 1 : SecondsTolerance))
            Faults.Add($"{what} of {who}: for {lasted:0.0} s, stated {stated:0.#}");
    }
}
