using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// How a battle looks: the field, everybody on it, and what flies, burns and rises from them. It reads what the rules know
/// and writes nothing back, so a battle ends the same whether or not somebody watches.
/// </summary>
/// <remarks>
/// The scene makes it right after the battle and before <see cref="GameSystem.Begin"/>, waits for <see cref="Load"/>, and calls
/// <see cref="Update"/> once a frame, after the steps. What the rules tell their stage and what only has to be seen or heard
/// (BattleViews.Stage.cs), the scene's stage hands on.
/// </remarks>
/// <param name="field">Everything is drawn below it; its place is the middle of the map.</param>
public sealed partial class BattleViews(GameSystem battle, SceneObject field)
{
    public GameSystem Battle { get; } = battle;
    public SceneObject Field { get; } = field;

    /// <summary>Fetches the pictures of everybody and everything that the battle can bring. Nothing is loaded after that.</summary>
    public IEnumerator Load()
    {
        yield break;
    }

    /// <summary>Brings the picture to where the battle is now.</summary>
    public void Update() { }
}
