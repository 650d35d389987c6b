/*
 * Reads the stamina and follow limits from a table of player ranks. LoadUserStatusJsonData has to
 * finish first, because until its callback has stored the table each limit is 0. Both GetMax
 * methods go through GetUserStatusData.
 */
using System.Collections;

namespace kvo.client.player;

/// <summary>The limits that depend on the player's rank.</summary>
public sealed class cUserStatusTableData : SceneSingleton<cUserStatusTableData>
{
    public enum UserStatusCategory { None = 0, Stamina = 1, Follow = 2 }

    PlayerRankInfoTable? m_PlayerRankInfoTable;

    public IEnumerator LoadUserStatusJsonData()
    {
        yield return DataBaseManager.Instance.LoadAsync<PlayerRankInfoTable>(
            MasterDataTables.FILE_NAME_PLAYER_RANK_INFO, table => m_PlayerRankInfoTable = table);
    }

    public int GetMaxStamina(int level) => GetUserStatusData(level, UserStatusCategory.Stamina);
    public int GetMaxFollow(int level) => GetUserStatusData(level, UserStatusCategory.Follow);

    /// <summary>The limit for a rank; 0 while the rank isn't known.</summary>
    public int GetUserStatusData(int targetLevel, UserStatusCategory category)
    {
        if (m_PlayerRankInfoTable is not { } ranks || targetLevel < 1) return 0;

        // Ranks beyond the table keep the limits of its last row: with 100 rows, rank 120 reads
        // row 100. Ranks count from 1 here.
        var row = ranks[Math.Min(targetLevel, ranks.table.Length)];
        return category switch
        {
            UserStatusCategory.Stamina => (int)row.staminaCap,
            UserStatusCategory.Follow => (int)row.followCap,
            _ => 0,
        };
    }
}
