namespace kvo.battle;

/// <summary>Who is within whose reach, anew in every step.</summary>
public sealed partial class CollisionManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();
}
