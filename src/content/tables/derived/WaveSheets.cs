using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// A line of "deploys" stands for several enemies that come one after another; the game wants one line for each.
/// </summary>
static class WaveSheets
{
    public static void Add(SheetBook book, TableErrors errors)
    {
        var deploys = book["stages/deploys"];
        var arrivals = deploys.Derive("stages/arrivals", [.. deploys.Columns, "m_deployId"]);
        book.Add(arrivals);

        var arrived = new Dictionary<string, int>();
        foreach (var line in deploys.Rows)
        {
            if (!int.TryParse(line["count"], out int count) || !int.TryParse(line["m_timing"], out int first)
                || !int.TryParse(line["every"], out int every))
            {
                errors.Add(deploys.File, line.Line, "count, m_timing and every must be whole numbers");
                continue;
            }

            for (int i = 0; i < count; i++)
            {
                int id = arrived[line["m_stageId"]] = arrived.GetValueOrDefault(line["m_stageId"]) + 1;
                // The last enemy carries what all of them drop.
                string drop = i == count - 1 ? line["m_dropItem"] : "";
                // The first one is announced: a sign for each of them would stand on the field until the last has come.
                string omen = i == 0 ? line["m_omenType"] : "0";
                arrivals.Add(line.Line, [
                    .. line.With(("m_timing", $"{first + i * every}"), ("m_dropItem", drop), ("m_omenType", omen)),
                    $"{id}",
                ]);
            }
        }
    }
}
