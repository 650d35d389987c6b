namespace kvo.database;

/// <summary>What a rank of the player allows.</summary>
public struct PlayerRankInfo
{
    public uint staminaCap;
    public uint followCap;
}
