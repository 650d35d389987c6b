namespace kvo.battle;

public sealed partial class MissileManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();

    /// <summary>Only those fly that were shot while the clock stood still.</summary>
    public void HeldAction() => throw new NotImplementedException();
}
