/*
 * Wraps one int array, so that oAbilityParam1 can hold several of them.
 */
namespace kvo.database;

public sealed class oParam1
{
    int[] m_param = [];

    public oParam1() { }
    public oParam1(params int[] param) => m_param = param;

    public int[] Param => m_param;
}
