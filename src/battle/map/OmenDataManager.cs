namespace kvo.battle;

/// <summary>The warnings before enemies appear.</summary>
public sealed class OmenDataManager(GameSystem battle)
{
    /// <param name="index">The kind of warning.</param>
    /// <param name="position">The place of the warning.</param>
    /// <param name="appearPosition">The place where the enemies will appear; the warning points there.</param>
    public void CreateOmenData(int index, Vector2 position, Vector2 appearPosition) =>
        battle.Stage.Omen(index, position, appearPosition);
}
