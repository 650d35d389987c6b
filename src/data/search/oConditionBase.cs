namespace Filter;

/// <summary>A condition that a player can switch on. Saved choices name the key, so it never changes.</summary>
public abstract class oConditionBase : DataAsset
{
    string m_key = "";

    public string Key => m_key;
}
