namespace kvo.database;

public sealed class cEffectDataTable : IdTable<cEffectData>
{
    public cEffectData? GetDataFromEffectId(int effectId)
    {
        foreach (var row in table)
        {
            if (row.effectId == effectId) return row;
        }
        return null;
    }

    public cEffectData? GetData(string effectName)
    {
        foreach (var row in table)
        {
            if (row.effect == effectName) return row;
        }
        return null;
    }

    public int[] GetIdArray() => [.. table.Select(row => row.id)];
}
