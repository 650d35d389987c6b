using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Completes stages and layouts that name another one in "like", such as the same island at night: they have its waves,
/// or its circles and roads.
/// </summary>
static class LikeSheets
{
    public static void Add(SheetBook book)
    {
        // A stage may be like one that is like another, so those that are named have to stand before it.
        Add("stages", "m_stageId", "entries", "deploys", "events", "point_adds");
        Add("stages/layouts", "m_layoutId", "points", "routes");

        void Add(string table, string id, params string[] details)
        {
            foreach (var copy in book[table].Rows.Where(static row => row["like"] != ""))
                foreach (var sheet in details.Select(detail => book[$"stages/{detail}"]))
                    foreach (var row in sheet.Rows.Where(row => row[id] == copy["like"]).ToList())
                        sheet.Add(copy.Line, row.With((id, copy[id])));
        }
    }
}
