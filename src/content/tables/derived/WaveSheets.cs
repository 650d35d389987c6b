using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates one line for each enemy from the lines of "deploys", each of which describes several enemies in a row.
/// </summary>
static class WaveSheets
{
    const int MostInARow = 500;

    public static void Add(SheetBook book, ContentErrors errors)
    {
        var deploys = book["stages/deploys"];
        var arrivals = deploys.Derive("stages/arrivals", [.. deploys.Columns, "m_deployId"]);
        book.Add(arrivals);

        var arrived = new Dictionary<string, int>();
        foreach (var line in deploys.Rows)
        {
            if (!int.TryParse(line["count"], out int count) || !int.TryParse(line["m_timing"], out int first)
                || !int.TryParse(line["every"], out int every) || count > MostInARow)
            {
                errors.Add(line.Place,
                    $"count, m_timing and every must be whole numbers, and at most {MostInARow} come in a row");
                continue;
            }

            for (int i = 0; i < count; i++)
            {
                int id = arrived[line["m_stageId"]] = arrived.GetValueOrDefault(line["m_stageId"]) + 1;
                // The last enemy drops what belongs to all of them.
                string drop = i == count - 1 ? line["m_dropItem"] : "";
                // Only the first one is announced. Otherwise a warning would stay on the field until the last enemy
                // has come.
                string omen = i == 0 ? line["m_omenType"] : "0";
                arrivals.Add(line.Line, [
                    .. line.With(("m_timing", $"{first + i * every}"), ("m_dropItem", drop), ("m_omenType", omen)),
                    $"{id}",
                ]);
            }
        }
    }
}
