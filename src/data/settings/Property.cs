namespace kvo.database;

/// <summary>The property sheet: values that designers set, and that aren't built into the program.</summary>
public sealed class Property : DataAsset
{
    PropInt[] m_propertyInt = [];
    PropIntArray[] m_propertyIntArray = [];
    PropFloat[] m_propertyFloat = [];
    PropString[] m_propertyString = [];

    public int GetData(ExtraDefine.Int key)
    {
        // Hot: rules of the battle ask in every step.
        foreach (var entry in m_propertyInt)
        {
            if (entry.Key == key) return entry.Value;
        }
        return 0;
    }

    public IReadOnlyList<int> GetData(ExtraDefine.IntArray key) =>
        m_propertyIntArray.FirstOrDefault(entry => entry.Key == key)?.Value ?? [];

    public float GetData(ExtraDefine.Float key) =>
        m_propertyFloat.FirstOrDefault(entry => entry.Key == key)?.Value ?? 0;

    public string GetData(ExtraDefine.String key) =>
        m_propertyString.FirstOrDefault(entry => entry.Key == key)?.Value ?? "";
}
