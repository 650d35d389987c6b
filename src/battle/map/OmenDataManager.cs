namespace kvo.battle;

/// <summary>Signs of those who are about to come.</summary>
public sealed partial class OmenDataManager(GameSystem battle)
{
    GameSystem Battle => battle;
}
