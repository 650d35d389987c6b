namespace Filter;

public static class SearchAlgorithm
{
    /// <summary>
    /// A binary search in a sorted part of an array. The comparison returns 0 for a match, and a negative number if
    /// the key comes before the element.
    /// </summary>
    public static bool BinaryCustom<TKey, T>(T[] array, int start, int end, TKey key,
        Func<TKey, T, int> compare, out T? found)
    {
        while (start <= end)
        {
            int middle = start + (end - start) / 2;
            int order = compare(key, array[middle]);
            if (order == 0)
            {
                found = array[middle];
                return true;
            }
            if (order < 0) end = middle - 1;
            else start = middle + 1;
        }
        found = default;
        return false;
    }
}
