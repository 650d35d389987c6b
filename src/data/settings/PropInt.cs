/*
 * Pairs a key with a whole number; Property scans these in order and falls back to 0.
 */
namespace kvo.database;

public sealed class PropInt
{
    ExtraDefine.Int m_key;
    int m_value;

    public ExtraDefine.Int Key => m_key;
    public int Value => m_value;
}
