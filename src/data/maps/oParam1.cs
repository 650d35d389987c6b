namespace kvo.database;

public sealed class oParam1
{
    int[] m_param = [];

    public int[] Param => m_param;
}
