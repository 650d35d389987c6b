using System.Numerics;
using kvo.content.art.maps;
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the roads of the enemies, which run smoothly through their drawn points. On large maps enemies walk faster:
/// the speed of a layout belongs to the first point of each of its roads.
/// </summary>
static class RoadSheets
{
    const int StepsPerPoint = 3;

    public static void Add(SheetBook book, ContentErrors errors)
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
            if (speed != "100" && !steps[0].Contains(":speed=")) steps[0] += $":speed={speed}";
            walked.Add(road.Line, road.With(("m_points", string.Join(' ', steps))));
        }
    }

    /// <summary>The steps between the points of a road. Marks after a point stay with it.</summary>
    static List<string> StepsOf(SheetRow road, ContentErrors errors)
    {
        var steps = new List<string>();
        var stretch = new List<(Vector2 Place, string Marks)>();
        foreach (string point in road["m_points"].Split(' '))
        {
            int end = point.IndexOf(':') is >= 0 and var colon ? colon : point.Length;
            if (point[..end].Split(',') is not [var x, var y] || !float.TryParse(x, out float left)
                || !float.TryParse(y, out float top))
            {
                errors.Add(road.Place, $"\"{point}\" is no place; expected x,y");
                return [""];
            }
            stretch.Add((new Vector2(left, top), point[end..]));
            // Enemies don't walk between the two ends of a jump.
            if (point.Contains(":warp=")) EndStretch();
        }
        EndStretch();
        return steps;

        void EndStretch()
        {
            if (stretch.Count == 0) return;

            var curve = new Curve([.. stretch.Select(static point => point.Place)], isClosed: false, StepsPerPoint);
            steps.AddRange(curve.Steps.Select((step, index) => $"{MathF.Round(step.X)},{MathF.Round(step.Y)}"
                + (index % StepsPerPoint == 0 ? stretch[index / StepsPerPoint].Marks : "")));
            stretch.Clear();
        }
    }
}
