namespace Filter;

public static class SearchAlgorithm
{
    /// <summary>
    /// Searches a sorted stretch by halving it, until the comparison gives 0. Below 0 the key comes before the element.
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
