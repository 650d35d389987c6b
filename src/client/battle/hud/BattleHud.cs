using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Everything that the player reads and presses around the field: counters and buttons above, the waiting units below,
/// and the chosen unit. The scene reports what was touched on the field; the player's decisions go through the
/// battle's commands.
/// </summary>
/// <remarks>
/// The counters and buttons of the header stand in BattleHud.Header.cs, tapped enemies and the score in
/// BattleHud.Enemies.cs, whom the player has chosen in BattleHud.Selection.cs.
/// </remarks>
public sealed partial class BattleHud : Component
{
    [Template] Animator m_header = null!;
    [Template] Animator m_footer = null!;

    /// <summary>Covers all counters and buttons, but lies below pages and popups.</summary>
    [Template] SceneObject m_cover = null!;
    [Template] SortieDataView m_sortieDataView = null!;

    GameScene m_scene = null!;

    GameSystem Battle { get; set; } = null!;

    /// <summary>
    /// Call it before the battle begins, so that icons appear for the units as they become available.
    /// </summary>
    public IEnumerator Setup(GameScene scene, GameSystem battle)
    {
        m_scene = scene;
        Battle = battle;
        SetupHeader();
        SetupSelection();
        SetupEnemies();
        yield break;
    }

    /// <summary>Called once a frame, after the battle's steps.</summary>
    public void ActUpdate()
    {
        // This comes first, because a unit that is released now is paid for, and the counters show what is left.
        UpdateSelection();
        UpdateHeader();
        m_sortieDataView.ActUpdate(Battle);
        UpdateEnemies();
    }

    /// <summary>Blocks touches on the field and on everything around it.</summary>
    public void SetCover(bool isOn) => m_cover.IsActive = isOn;

    /// <summary>Lets header and footer appear or disappear, and ends when they have arrived.</summary>
    /// <param name="motion">A state of their animators, such as "In".</param>
    public IEnumerator Play(string motion)
    {
        m_header.Play(motion);
        m_footer.Play(motion);
        yield return new WaitForAnimation(m_header, 0);
        yield return new WaitForAnimation(m_footer, 0);
    }
}
