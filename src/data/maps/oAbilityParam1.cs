/*
 * Holds a talent's parameter lists; the constructor keeps the passed array, not a copy.
 */
namespace kvo.database;

public sealed class oAbilityParam1
{
    oParam1[] m_params = [];

    public oAbilityParam1() { }
    public oAbilityParam1(params oParam1[] param) => m_params = param;

    public oParam1[] Params => m_params;
}
