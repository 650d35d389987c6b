namespace kvo.battle;

public sealed partial class BuffManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();
}
