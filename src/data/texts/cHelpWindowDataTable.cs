/*
 * Serves help pages singly by their numeric id, or as a whole text by the helpId that its rows
 * share.
 */
namespace kvo.database;

public sealed class cHelpWindowDataTable : IdTable<cHelpWindowData>
{
    public cHelpWindowData? GetRecord(int id) => GetData(id);

    /// <summary>
    /// Filters the table anew at each enumeration; pages come in table order, and an unknown helpId
    /// gives an empty sequence, not null.
    /// </summary>
    public IEnumerable<cHelpWindowData> GetRecords(string helpId) => table.Where(row => row.helpId == helpId);
}
