/*
 * Describes one entry of the enemy preview. The four flags are stored independently, so a boss can
 * also be secret or have HideNum set.
 */
namespace kvo.database;

public sealed class oQuestEnemyData1
{
    int m_enemyId;
    int m_count;
    int m_order;
    bool m_boss;
    bool m_secret;
    bool m_hidden;
    bool m_hideNum;

    public int EnemyId => m_enemyId;
    public int Count => m_count;
    public int Order => m_order;
    public bool Boss => m_boss;
    public bool Secret => m_secret;
    public bool Hidden => m_hidden;
    public bool HideNum => m_hideNum;
}
