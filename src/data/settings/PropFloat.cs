/*
 * Pairs a key with a fraction; Property returns the first entry whose key matches.
 */
namespace kvo.database;

public sealed class PropFloat
{
    ExtraDefine.Float m_key;
    float m_value;

    public ExtraDefine.Float Key => m_key;
    public float Value => m_value;
}
