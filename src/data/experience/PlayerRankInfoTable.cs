/*
 * Maps player ranks, which count from 1, to their limits.
 */
namespace kvo.database;

public sealed class PlayerRankInfoTable : DataAsset
{
    public PlayerRankInfo[] table = [];

    /// <summary>
    /// Rank 1 reads entry 0; rank 0 or one above the table's length throws.
    /// </summary>
    public PlayerRankInfo this[int rank] => table[rank - 1];
}
