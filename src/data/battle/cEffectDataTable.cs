/*
 * Finds effects by effectId or by name, both of which are separate from the row's id.
 */
namespace kvo.database;

public sealed class cEffectDataTable : IdTable<cEffectData>
{
    public cEffectData? GetDataFromEffectId(int effectId) =>
        Find(effectId, static (row, effectId) => row.effectId == effectId);

    public cEffectData? GetData(string effectName) =>
        Find(effectName, static (row, effectName) => row.effect == effectName);

    /// <summary>
    /// Builds a new array on each call, so changing it leaves the table as it is.
    /// </summary>
    public int[] GetIdArray() => [.. table.Select(row => row.id)];
}
