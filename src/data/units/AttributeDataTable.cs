/*
 * Finds an attribute by comparing ids row by row; the first match wins, and an id without a row
 * gives null.
 */
namespace kvo.database;

public sealed class AttributeDataTable : DataAsset
{
    AttributeData[] m_table = [];

    public AttributeData? GetData(int id)
    {
        foreach (var row in m_table)
        {
            if (row.Id == id) return row;
        }
        return null;
    }
}
