/*
 * Pairs a key with a list of numbers, handed out as a read-only view of the array itself.
 */
namespace kvo.database;

public sealed class PropIntArray
{
    ExtraDefine.IntArray m_key;
    int[] m_value = [];

    public ExtraDefine.IntArray Key => m_key;
    public IReadOnlyList<int> Value => m_value;
}
