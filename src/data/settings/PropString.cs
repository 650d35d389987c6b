/*
 * Pairs a key with a text; of two entries with the same key, Property uses the first.
 */
namespace kvo.database;

public sealed class PropString
{
    ExtraDefine.String m_key;
    string m_value = "";

    public ExtraDefine.String Key => m_key;
    public string Value => m_value;
}
