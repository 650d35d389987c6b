namespace kvo.database;

/// <summary>How much a wave adds to a buff.</summary>
public sealed class cBuffData
{
    public int buffType; // eBuffType
    public int buffParam;
}
