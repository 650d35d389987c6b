namespace kvo.battle;

public sealed partial class DamageFieldManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();
}
