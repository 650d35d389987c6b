namespace kvo.client;

/// <summary>Operations on lists with defined results for ties and empty lists.</summary>
public static class cListUtl
{
    const string MissingList = "Error:引数配列がNullです.";

    /// <summary>
    /// The element with the highest key. Of several equal ones it is the first; null for an empty list.
    /// </summary>
    public static T? GetMaxValueData<T, TKey>(IEnumerable<T> src, Func<T, TKey> coordi)
        where TKey : IComparable<TKey> =>
        src.Any() ? src.MaxBy(coordi) : default;

    public static T? GetMinValueData<T, TKey>(IEnumerable<T> src, Func<T, TKey> coordi)
        where TKey : IComparable<TKey> =>
        src.Any() ? src.MinBy(coordi) : default;

    public static bool Exist<T>(IEnumerable<T>? src, Func<T, bool> coordi) => Given(src).Any(coordi);

    public static int FindIndex<T>(IEnumerable<T>? src, Func<T, bool> coordi)
    {
        int index = 0;
        foreach (var element in Given(src))
        {
            if (coordi(element)) return index;
            index++;
        }
        return -1;
    }

    public static int FindIndexWithState<T, TState>(IReadOnlyList<T>? src, TState state, Func<T, TState, bool> coordi)
    {
        var list = src ?? throw new ArgumentException(MissingList);
        for (int i = 0; i < list.Count; i++)
            if (coordi(list[i], state)) return i;
        return -1;
    }

    public static bool AddUnique<T>(ICollection<T> list, T value)
    {
        if (list.Contains(value)) return false;

        list.Add(value);
        return true;
    }

    /// <summary>Adds the values that the list doesn't have yet, and returns their number.</summary>
    public static int AddUnique<T>(ICollection<T> list, IEnumerable<T> values)
    {
        int count = 0;
        foreach (var value in values)
            if (AddUnique(list, value)) count++;
        return count;
    }

    static IEnumerable<T> Given<T>(IEnumerable<T>? src) => src ?? throw new ArgumentException(MissingList);
}
