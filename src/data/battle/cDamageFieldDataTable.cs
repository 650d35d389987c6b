namespace kvo.database;

public sealed class cDamageFieldDataTable : DataTable<cDamageFieldData>
{
    public cDamageFieldData? GetData(int damageFieldId)
    {
        foreach (var row in table)
        {
            if (row.damageFieldId == damageFieldId) return row;
        }
        return null;
    }
}
