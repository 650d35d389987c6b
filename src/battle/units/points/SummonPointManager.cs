namespace kvo.battle;

public sealed partial class SummonPointManager(GameSystem battle)
{
    public CharacterMovement Movement { get; } = new(battle);

    public void Action() => throw new NotImplementedException();
    public SummonPoint? GetSummonPoint(int id) => throw new NotImplementedException();
}
