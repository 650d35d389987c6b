using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// The roads and circles that stages refer to, each with the layout to which it has to belong. Only "links.txt" uses
/// them.
/// </summary>
static class PlaceSheets
{
    public static void Add(SheetBook book)
    {
        var layouts = book["stages"].Rows.ToDictionary(stage => stage["m_stageId"], stage => stage["m_layoutId"]);
        Add("stages/deploys", "m_routeId", "stages/deploy_roads");
        Add("stages/point_adds", "m_pointId", "stages/changed_points");

        void Add(string table, string place, string name)
        {
            var places = book[table].Derive(name, "m_layoutId", place);
            book.Add(places);
            foreach (var row in book[table].Rows)
                if (layouts.TryGetValue(row["m_stageId"], out string? layout))
                    places.Add(row.Line, [layout, row[place]]);
        }
    }
}
