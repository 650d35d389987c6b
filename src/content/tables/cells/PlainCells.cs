/*
 * Maps simple types to functions that read them from the text of a cell, and offers Number to the
 * other readers of cells. Places and vectors go through Parts, which checks how many numbers there
 * are before Number reads each. A point of a road starts as a place, then Mark adds what follows
 * its colons. Text that doesn't fit ends in a FormatException.
 */
using System.Globalization;
using System.Numerics;
using kvo.database;

namespace kvo.content.tables.cells;

/// <summary>Numbers, texts, flags and places.</summary>
static class PlainCells
{
    /// <summary>
    /// In texts, a written backslash and n become a line break.
    /// </summary>
    public static readonly Dictionary<Type, Func<string, object>> Kinds = new()
    {
        [typeof(string)] = text => text.Replace("\\n", "\n"),
        [typeof(int)] = text => Number<int>(text, "a whole number"),
        [typeof(uint)] = text => Number<uint>(text, "a whole number from 0"),
        [typeof(long)] = text => Number<long>(text, "a whole number"),
        [typeof(float)] = text => Number<float>(text, "a number"),
        [typeof(bool)] = text =>
            text switch { "0" => false, "1" => true, _ => throw new FormatException("expected 0 or 1") },
        [typeof(Vector2)] = text => Place(text),
        [typeof(Vector3)] = text => Parts(text, 3) is var parts ? new Vector3(parts[0], parts[1], parts[2]) : default,
        [typeof(oMapPointData1)] = RoadPoint,
    };

    /// <summary>
    /// Tells which of these types have commas within a single value, such as "600,412", so that a
    /// comma can't also part several values.
    /// </summary>
    public static bool HasComma(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(oMapPointData1);

    /// <summary>
    /// The style allows a sign, outer spaces and a decimal point but neither exponents nor
    /// thousands separators, so "1e3" and "1,000" fail. Whole types accept "5.0" but not "5.5".
    /// Numbers too large for T, or negative ones for uint, get the same message as other wrong
    /// text. The null provider means the current culture.
    /// </summary>
    public static T Number<T>(string text, string expected) where T : INumber<T> =>
        T.TryParse(text, NumberStyles.Float & ~NumberStyles.AllowExponent, null, out var number)
            ? number
            : throw new FormatException($"expected {expected}");

    static Vector2 Place(string text) => Parts(text, 2) is var parts ? new Vector2(parts[0], parts[1]) : default;

    /// <summary>Reads a point of a road, such as "600,412" or "600,412:wait=90:speed=50".</summary>
    static object RoadPoint(string text)
    {
        // "600,412:wait=90:speed=50" gives the place "600,412" and the marks "wait=90" and
        // "speed=50". Marks can come in any order, and a repeated one replaces the earlier value.
        string[] words = text.Split(':');
        var point = new oMapPointData1();
        FieldMap.Of(typeof(oMapPointData1)).Set(point, "m_pos", Place(words[0]));
        foreach (string word in words.Skip(1)) Mark(point, word);
        return point;
    }

    /// <summary>
    /// Reads a mark of a point: the speed from there on in percent; the frames for which an enemy waits there; the
    /// frames until it appears at the next point without walking there; or a name for talents.
    /// </summary>
    static void Mark(oMapPointData1 point, string mark)
    {
        var fields = FieldMap.Of(typeof(oMapPointData1));
        // A tag is kept as text, while the others need a whole number. "wait" and "warp" go to the
        // field with "m_" in front, but "speed" goes to m_speed_scale. A second "=" matches
        // neither pattern and is refused.
        if (mark.Split('=') is ["tag", var tag]) fields.Set(point, "m_tag", tag);
        else if (mark.Split('=') is ["speed" or "wait" or "warp", var number] words)
            fields.Set(point, words[0] == "speed" ? "m_speed_scale" : $"m_{words[0]}",
                Number<int>(number, $"a whole number behind {words[0]}="));
        else throw new FormatException("expected a point like 600,412:wait=90, with speed, wait, warp or tag");
    }

    static float[] Parts(string text, int count)
    {
        // The count of parts has to match exactly. The message knows examples for two and three
        // numbers only, so another count would need its own.
        string[] parts = text.Split(',');
        string expected = count == 2 ? "a place like 640,360" : "three numbers like 0,1,0";
        return parts.Length == count ? [.. parts.Select(part => Number<float>(part, expected))]
            : throw new FormatException($"expected {expected}");
    }
}
