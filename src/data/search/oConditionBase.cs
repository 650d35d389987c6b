namespace Filter;

/// <summary>
/// A filter condition that players can switch on. Saved choices contain its key, so the key must not change.
/// </summary>
public abstract class oConditionBase : DataAsset
{
    string m_key = "";

    public string Key => m_key;
}
