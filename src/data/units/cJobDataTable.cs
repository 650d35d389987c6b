/*
 * Finds a class by its own id, or a job by the system_id that its ranks share.
 */
namespace kvo.database;

public sealed class cJobDataTable : IdTable<cJobData>
{
    /// <summary>
    /// Gives the first of the job's rows in table order, whichever rank that is, or null.
    /// </summary>
    public cJobData? GetDataSystemId(int jobSystemId) => table.FirstOrDefault(row => row.system_id == jobSystemId);
}
