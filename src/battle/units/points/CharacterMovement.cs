namespace kvo.battle;

/// <summary>How units that stand on a point move to another one.</summary>
public sealed partial class CharacterMovement(GameSystem battle)
{
    GameSystem Battle => battle;

    /// <summary>Where he can go now, and how many circles the player pays for.</summary>
    public List<(SummonPoint Point, int Depth)> GetPickupableConnectPoint(Player player) => throw new NotImplementedException();

    /// <summary>Pays the way and sets off; false when that isn't possible.</summary>
    public bool Move(Player player, SummonPoint target, bool isFly) => throw new NotImplementedException();
}
