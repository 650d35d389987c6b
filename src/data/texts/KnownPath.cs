using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace kvo.database;

/// <summary>Paths that are built again and again while lists scroll. Each text is only created once.</summary>
public static class KnownPath
{
    static readonly ConcurrentDictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> Known =
        new ConcurrentDictionary<string, string>().GetAlternateLookup<ReadOnlySpan<char>>();

    /// <param name="path">Written as a text with its values in it, such as <c>$"Icon/{id}.png"</c>.</param>
    public static string Of(ref DefaultInterpolatedStringHandler path)
    {
        if (!Known.TryGetValue(path.Text, out var known))
        {
            known = path.Text.ToString();
            Known[known] = known;
        }
        path.Clear();
        return known;
    }
}
