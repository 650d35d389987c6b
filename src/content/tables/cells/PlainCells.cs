using System.Globalization;
using System.Numerics;
using kvo.database;

namespace kvo.content.tables.cells;

/// <summary>Numbers, texts, flags and places.</summary>
static class PlainCells
{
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

    public static bool HasComma(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(oMapPointData1);

    public static T Number<T>(string text, string expected) where T : INumber<T> =>
        T.TryParse(text, NumberStyles.Float & ~NumberStyles.AllowExponent, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"expected {expected}");

    static Vector2 Place(string text) => Parts(text, 2) is var parts ? new Vector2(parts[0], parts[1]) : default;

    /// <summary>Reads a point of a road, "x,y"; ":90" behind it is the speed in percent from there on.</summary>
    static object RoadPoint(string text)
    {
        string[] halves = text.Split(':');
        var point = new oMapPointData1();
        FieldMap.Of(typeof(oMapPointData1)).Set(point, "m_pos", Place(halves[0]));
        if (halves.Length > 1)
            FieldMap.Of(typeof(oMapPointData1))
                .Set(point, "m_speed_scale", Number<int>(halves[1], "a speed in percent"));
        return point;
    }

    static float[] Parts(string text, int count)
    {
        string[] parts = text.Split(',');
        string expected = count == 2 ? "a place like 640,360" : "three numbers like 0,1,0";
        return parts.Length == count ? [.. parts.Select(part => Number<float>(part, expected))]
            : throw new FormatException($"expected {expected}");
    }
}
