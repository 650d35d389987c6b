namespace kvo.server.gacha;

static class Weighted
{
    /// <summary>Picks one of the entries. Its chance is proportional to its weight.</summary>
    public static T Pick<T>(this IReadOnlyCollection<T> entries, Random random, Func<T, double> weight)
    {
        double place = random.NextDouble() * entries.Sum(weight);
        foreach (var entry in entries)
        {
            place -= weight(entry);
            if (place < 0) return entry;
        }
        return entries.Last();
    }
}
