/*
 * Finds damage fields by their damageFieldId, which is a separate field from the row's id.
 */
namespace kvo.database;

public sealed class cDamageFieldDataTable : DataTable<cDamageFieldData>
{
    public cDamageFieldData? GetData(int damageFieldId) =>
        Find(damageFieldId, static (row, damageFieldId) => row.damageFieldId == damageFieldId);
}
