namespace kvo.battle;

/// <summary>Signs of those who are about to come.</summary>
public sealed partial class OmenDataManager(GameSystem battle)
{
    /// <param name="index">Which of the signs.</param>
    /// <param name="position">Where it stands.</param>
    /// <param name="appearPosition">Where they will come from: it points there.</param>
    public void CreateOmenData(int index, Vector2 position, Vector2 appearPosition) =>
        battle.Stage.Omen(index, position, appearPosition);
}
