using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>On large maps everybody walks faster: the speed of a layout belongs to the first point of each of its roads.</summary>
static class RoadSheets
{
    public static void Add(SheetBook book)
    {
        var roads = book["stages/routes"];
        var walked = roads.Derive("stages/roads", [.. roads.Columns]);
        book.Add(walked);

        var speeds = book["stages/layouts"].Rows.ToDictionary(layout => layout["m_layoutId"], layout => layout["speed_scale"]);
        foreach (var road in roads.Rows)
        {
            string speed = speeds.GetValueOrDefault(road["m_layoutId"], "100");
            string[] points = road["m_points"].Split(' ', 2);
            string walk = speed == "100" ? road["m_points"] : string.Join(' ', [$"{points[0]}:{speed}", .. points.Skip(1)]);
            walked.Add(road.Line, road.With(("m_points", walk)));
        }
    }
}
