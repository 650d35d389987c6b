using System.Diagnostics;
using kvo.engine.templates;

namespace kvo.bench;

/// <summary>
/// Base of all measurements. To add one, derive from it; all derived classes are found automatically. Machines differ,
/// so compare two things in one run where you can.
/// </summary>
abstract class Measurement
{
    public abstract IEnumerable<Result> Run();

    /// <summary>The seconds of the fastest of several rounds, because disturbances only make a round slower.</summary>
    protected static double Fastest(Action round, int rounds = 15)
    {
        round();
        double best = double.MaxValue;
        for (int i = 0; i < rounds; i++) best = Math.Min(best, Seconds(round));
        return best;
    }

    /// <summary>
    /// The time of the first action divided by that of the second. Both run in turns, so that other work of the
    /// machine affects both, and only after the compiler has optimised them.
    /// </summary>
    protected static double Ratio(Action one, Action other, int rounds = 50)
    {
        const double secondsUntilCompiled = 0.4;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < secondsUntilCompiled)
        {
            one();
            other();
        }
        double best = double.MaxValue, otherBest = double.MaxValue;
        for (int i = 0; i < rounds; i++)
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
