namespace kvo.database;

/// <summary>What the player gets and may do at a rank.</summary>
public struct PlayerRankInfo
{
    public uint staminaCap;
    public uint followCap;
}
