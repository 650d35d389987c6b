namespace Vantor.Sdk.Utils;

public static class Extensions
{
    /// <summary>Calculates with the precision of its values. The average of an empty list isn't a number.</summary>
    public static float FloatAverage(this IEnumerable<float> enumerable)
    {
        ArgumentNullException.ThrowIfNull(enumerable);
        float sum = 0f;
        int count = 0;
        foreach (float value in enumerable)
        {
            sum += value;
            count++;
        }
        return sum / count;
    }

    /// <summary>Calls an action for each element, in their order.</summary>
    public static void ForEach<T>(this IEnumerable<T> enumerable, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(enumerable);
        foreach (var element in enumerable) action(element);
    }
}
