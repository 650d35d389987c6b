namespace kvo.battle;

/// <summary>The doors that the player guards.</summary>
public sealed partial class CoreManager(GameSystem battle)
{
    GameSystem Battle => battle;
}
