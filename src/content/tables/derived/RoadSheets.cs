using System.Numerics;
using kvo.content.art.maps;
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Enemies walk as the roads are drawn, smoothly through their points. On large maps they walk faster: the speed of a
/// layout belongs to the first point of each of its roads.
/// </summary>
static class RoadSheets
{
    const int StepsPerPoint = 3;

    public static void Add(SheetBook book, TableErrors errors)
    {
        var roads = book["stages/routes"];
        var walked = roads.Derive("stages/roads", [.. roads.Columns]);
        book.Add(walked);

        var speeds =
            book["stages/layouts"].Rows.ToDictionary(layout => layout["m_layoutId"], layout => layout["speed_scale"]);
        foreach (var road in roads.Rows)
        {
            string speed = speeds.GetValueOrDefault(road["m_layoutId"], "100");
            string[] steps = road["kind"] == "road" ? [.. StepsOf(road, errors)] : road["m_points"].Split(' ');
            if (speed != "100") steps[0] += $":{speed}";
            walked.Add(road.Line, road.With(("m_points", string.Join(' ', steps))));
        }
    }

    static IEnumerable<string> StepsOf(SheetRow road, TableErrors errors)
    {
        var points = new List<Vector2>();
        foreach (string point in road["m_points"].Split(' '))
        {
            if (point.Split(',') is [var x, var y] && float.TryParse(x, out float left)
                && float.TryParse(y, out float top))
                points.Add(new Vector2(left, top));
            else errors.Add(road.Sheet.File, road.Line, $"\"{point}\" is no place; expected x,y");
        }
        return points.Count < 2
            ? [""] : new Curve(points, isClosed: false,
            StepsPerPoint).Steps.Select(step => $"{MathF.Round(step.X)},{MathF.Round(step.Y)}");
    }
}
