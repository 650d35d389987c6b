using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// What the player reads and presses around the field: counters and buttons above, his units below, and whom he has
/// chosen.
/// The scene says what was touched on the field; what the player decides goes through the battle's commands.
/// </summary>
/// <remarks>
/// The counters and buttons of the header stand in BattleHud.Header.cs, tapped enemies and the score in
/// BattleHud.Enemies.cs, whom the player has chosen in BattleHud.Selection.cs.
/// </remarks>
public sealed partial class BattleHud : Component
{
    [Template] Animator m_header = null!;
    [Template] Animator m_footer = null!;

    /// <summary>Lies over all of it, but under whatever opens.</summary>
    [Template] SceneObject m_cover = null!;
    [Template] SortieDataView m_sortieDataView = null!;

    GameScene m_scene = null!;

    GameSystem Battle { get; set; } = null!;

    /// <summary>Before the battle begins: from then on units wait to be sent, and icons come with them.</summary>
    public IEnumerator Setup(GameScene scene, GameSystem battle)
    {
        m_scene = scene;
        Battle = battle;
        SetupHeader();
        SetupSelection();
        SetupEnemies();
        yield break;
    }

    /// <summary>Once a frame, after the battle's steps.</summary>
    public void ActUpdate()
    {
        UpdateHeader();
        m_sortieDataView.ActUpdate(Battle);
        UpdateSelection();
        UpdateEnemies();
    }

    /// <summary>Keeps fingers off the field and all around it.</summary>
    public void SetCover(bool isOn) => m_cover.IsActive = isOn;

    /// <summary>Comes or goes; ends when it has arrived.</summary>
    /// <param name="motion">A state of the animators of header and footer, such as "In".</param>
    public IEnumerator Play(string motion)
    {
        m_header.Play(motion);
        m_footer.Play(motion);
        yield return new WaitForAnimation(m_header, 0);
        yield return new WaitForAnimation(m_footer, 0);
    }
}
