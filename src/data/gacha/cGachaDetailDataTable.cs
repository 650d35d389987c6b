/*
 * Finds a banner's page text and points shop by its enclosure_id.
 */
namespace kvo.database;

public sealed class cGachaDetailDataTable : DataTable<cGachaDetailData>
{
    /// <summary>
    /// The comparison is exact, including case, and gives null without a match.
    /// </summary>
    public cGachaDetailData? GetData(string enclosureId) =>
        table.FirstOrDefault(row => row.enclosure_id == enclosureId);
}
