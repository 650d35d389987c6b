using System.Diagnostics;
using kvo.engine.templates;

namespace kvo.bench;

/// <summary>
/// Base of all measurements. To add one, derive from it; all derived classes are found automatically. Machines differ,
/// so times are told as a usual machine would need them, and two things are compared in one run where that's possible.
/// </summary>
abstract class Measurement
{
    /// <summary>How long the <see cref="Yardstick"/> takes on a usual machine.</summary>
    const double UsualSeconds = 0.001;

    static readonly int[] Numbers = [.. Enumerable.Range(0, 20_000).Select(static i => i * 7919 % 20_011)];
    static readonly Dictionary<int, int> Places = Numbers.ToDictionary(static number => number);
    static readonly int[] Sorted = new int[Numbers.Length];

    /// <summary>The compiler needs the first rounds to optimise the work.</summary>
    static readonly Lazy<double> SecondsOfYardstick =
        new(static () => Enumerable.Range(0, 500).Min(static _ => Seconds(Yardstick)));

    /// <summary>Whether it takes so long that it only runs when it is asked for by name.</summary>
    public virtual bool IsLong => false;

    public abstract IEnumerable<Result> Run();

    /// <summary>
    /// The seconds that a usual machine needs for a round. The fastest of several rounds counts, because disturbances
    /// only make a round slower.
    /// </summary>
    protected static double Fastest(Action round, int rounds = 15)
    {
        round();
        double best = double.MaxValue;
        for (int i = 0; i < rounds; i++) best = Math.Min(best, Seconds(round));
        return OnUsualMachine(best);
    }

    /// <summary>Converts seconds of this machine to those of a usual one.</summary>
    protected static double OnUsualMachine(double seconds) => seconds * UsualSeconds / SecondsOfYardstick.Value;

    /// <summary>
    /// The time of the first action divided by that of the second. Both run in turns, so that other work of the
    /// machine affects both, and long enough for the compiler to optimise them.
    /// </summary>
    protected static double Ratio(Action one, Action other)
    {
        const int leastRounds = 50;
        const double secondsUntilCompiled = 1;
        long start = Stopwatch.GetTimestamp();
        double best = double.MaxValue, otherBest = double.MaxValue;
        for (int i = 0; i < leastRounds || Stopwatch.GetElapsedTime(start).TotalSeconds < secondsUntilCompiled; i++)
        {
            best = Math.Min(best, Seconds(one));
            otherBest = Math.Min(otherBest, Seconds(other));
        }
        return best / otherBest;
    }

    /// <summary>The bytes that one round allocates after some rounds to warm up.</summary>
    protected static double Allocated(Action round, int rounds = 10)
    {
        for (int i = 0; i < 3; i++) round();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < rounds; i++) round();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)rounds;
    }

    /// <summary>Some work that every machine does at its own speed: looking up, comparing and moving numbers.</summary>
    static void Yardstick()
    {
        for (int i = 0; i < Numbers.Length; i++) Sorted[i] = Places[Numbers[^(i + 1)]];
        Sorted.AsSpan().Sort(static (one, other) => one.CompareTo(other));
    }

    static double Seconds(Action round)
    {
        long start = Stopwatch.GetTimestamp();
        round();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}

/// <summary>A measured value with its limits, if it has any.</summary>
readonly record struct Result(string What, double Value, string Unit, double? Most = null, double? Least = null)
{
    public bool IsGood => (Most == null || Value <= Most) && (Least == null || Value >= Least);

    public override string ToString()
    {
        var limit = (Least, Most) switch
        {
            (null, null) => "",
            (null, _) => $" (at most {Most})",
            (_, null) => $" (at least {Least})",
            _ => $" ({Least} to {Most})",
        };
        return $"{(IsGood ? "  " : "! ")}{What}: {Value:0.###} {Unit}{limit}";
    }
}

/// <summary>For templates that stand alone.</summary>
sealed class NoAssets : ITemplateAssets
{
    public SceneObject? FindTemplate(string path) => null;
    public object? FindAsset(Type type, string path) => null;
}
