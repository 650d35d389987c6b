namespace kvo.database;

/// <summary>How an enemy arrives that others call.</summary>
public sealed class cEnemySummonData : DataRow
{
    public int statusRevision; // percent
    public string dropId = "";
    public bool useRandomFlag;
    public bool bossFlag;
    public bool noNeedToDestroyFlag;
    public bool appAnimFlag;
    public bool appInvincibleFlag;
}
