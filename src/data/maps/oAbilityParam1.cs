namespace kvo.database;

public sealed class oAbilityParam1
{
    oParam1[] m_params = [];

    public oParam1[] Params => m_params;
}
