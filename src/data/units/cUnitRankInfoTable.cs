namespace kvo.database;

public sealed class cUnitRankInfoTable : DataTable<cUnitRankInfo>
{
    /// <summary>Finds the row of a rank; an empty one for a rank that doesn't exist.</summary>
    public cUnitRankInfo GetData(int rank) => table.FirstOrDefault(row => row.rank == rank) ?? new cUnitRankInfo();
}
