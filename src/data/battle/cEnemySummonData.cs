namespace kvo.database;

/// <summary>An enemy that is called by others.</summary>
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
