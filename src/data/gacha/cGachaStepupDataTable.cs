/*
 * Filters steps lazily by step_id, in table order rather than sorted by step_no.
 */
namespace kvo.database;

public sealed class cGachaStepupDataTable : DataTable<cGachaStepupData>
{
    public IEnumerable<cGachaStepupData> FindsStepData(string stepId) => table.Where(row => row.step_id == stepId);
}
