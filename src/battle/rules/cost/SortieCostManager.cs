namespace kvo.battle;

/// <summary>What the player pays with when he sends a unit: it comes back with time.</summary>
public sealed partial class SortieCostManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();
    public void PlusPoint(int point) => throw new NotImplementedException();
}
