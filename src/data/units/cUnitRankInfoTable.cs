namespace kvo.database;

public sealed class cUnitRankInfoTable : DataTable<cUnitRankInfo>
{
    /// <summary>An empty row for a rank that doesn't exist.</summary>
    public cUnitRankInfo GetData(int rank) => table.FirstOrDefault(row => row.rank == rank) ?? new cUnitRankInfo();
}
