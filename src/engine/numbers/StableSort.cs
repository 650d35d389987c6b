namespace kvo.engine.numbers;

public static class StableSort
{
    /// <summary>
    /// Sorts in place, keeps the order of equal entries, and allocates nothing: for hot loops, whose lists are short
    /// or nearly sorted. Everywhere else use <c>OrderBy</c>.
    /// </summary>
    public static void SortInPlace<T>(this List<T> list, Comparison<T> comparison)
    {
        for (int i = 1; i < list.Count; i++)
        {
            T entry = list[i];
            int place = i;
            while (place > 0 && comparison(list[place - 1], entry) > 0)
            {
                list[place] = list[place - 1];
                place--;
            }
            list[place] = entry;
        }
    }
}
