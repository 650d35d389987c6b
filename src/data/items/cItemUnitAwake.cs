namespace kvo.database;

/// <summary>The offer that turns a unit's awakening fruit into a point.</summary>
public sealed class cItemUnitAwake : DataRow
{
    public int rarityId;
    public int job_category = -1; // cJobData.system_id
    public int shop_id = -1;
}
