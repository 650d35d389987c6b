using ServerData;

namespace kvo.client.player;

/// <summary>The player's rank, which follows from all experience ever won.</summary>
public sealed partial class UserData
{
    ExpModule m_expModule = new();
    PlayerRankExperienceTable? m_userExpTableDataBase;
    int m_level;
    int m_beforeLevel;
    bool m_isLevelup;

    public long Exp { get; set; }
    public int Level => m_level;

    /// <summary>The rank that the player was shown last.</summary>
    public int BeforeLevel => m_beforeLevel;
    public bool IsLevelup => m_isLevelup;

    /// <summary>A copy of the player's experience.</summary>
    public ExpModule ExpModule => m_expModule.Clone();

    public long NextExp => Table.GetNextExp(Level, 0);

    /// <summary>
    /// How much of the present rank's experience the player has, in percent. It is 100 in the highest rank.
    /// </summary>
    public int ExpPercentage => IsMaxUserLevel(Level) ? 100 : Table.GetNextExpRate(Level, Exp);
    public int MaxStamina => cUserStatusTableData.Instance.GetMaxStamina(Level);
    public int MaxFollow => cUserStatusTableData.Instance.GetMaxFollow(Level);

    ExpTable Table => m_userExpTableDataBase?.Table
        ?? throw new InvalidOperationException("The player's levels are known only after the master data has loaded.");

    public void SetExpData(ExpModule expmodule)
    {
        m_expModule = expmodule;
        Exp = expmodule.exp;
        if (m_userExpTableDataBase != null) CalcLevel();
    }

    /// <summary>Remembers that the player has been shown the new rank.</summary>
    public void CheckLevelup() => m_isLevelup = false;

    public int GetUserLevelByExp(long exp) => Table.GetLevel(exp);
    public long GetUserCurrentExp(int level, long exp) => Table.GetFromCurrentExp(level, exp);
    public long GetUserToNextExp(int level) => Table.GetToNextExp(level);
    public bool IsMaxUserLevel(int level) => Table.IsMaxLevel(level);
    public long GetUserNextExp(int level) => Table.GetNextExp(level, 0);

    void CalcLevel()
    {
        if (!m_isLevelup) m_beforeLevel = m_level;
        m_level = Table.GetLevel(Exp);
        if (m_beforeLevel != 0 && m_beforeLevel < m_level)
        {
            m_isLevelup = true;
            TrackingService.SendLevelAchievedEvent(m_level);
        }
        Notify(Param.Exp);
        Notify(Param.Level);
        Notify(Param.MaxStamina);
    }
}
