using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// What a touch on the field does. One tap chooses a unit, two taps fire its skill, a long press picks it up, and a
/// drag moves the map. Recorded battles ignore touches.
/// </summary>
public sealed partial class GameScene
{
    readonly InputDoubleClick m_playerInputDoubleClick = new();

    /// <summary>The thing that was tapped last; null for the ground.</summary>
    object? m_lastTapped;

    /// <summary>
    /// Whether a touch on the field or on the bar counts. It doesn't while the map moves, a second finger is down, or a
    /// unit is in the hand, because releasing that must not choose the one below it. The second half of a double click
    /// doesn't count either.
    /// </summary>
    internal bool IsHandFree => !IsReplay && !m_hud.IsGrasping && !PointerSystem.Current.LastClick.IsRepeated
        && PointerSystem.Current.Touches.Count <= 1 && !View.IsScrolling;

    protected override bool ActOnClick(string senderName)
    {
        if (!IsHandFree) return false;

        var touched = Views.FindTouched(senderName);
        // A tap on something else replaces one that still waits for a second tap.
        if (touched != m_lastTapped) m_playerInputDoubleClick.SetClickFlag(false);
        m_lastTapped = touched;
        Tap(touched, senderName);
        return true;
    }

    protected override bool ActOnLongClick(string senderName)
    {
        if (!IsHandFree || !IsFighting || Views.FindTouched(senderName) is not Player player) return false;

        m_hud.GraspPlayer(player);
        return true;
    }

    bool IsFighting => Battle is { IsSuspended: false, Loop: { Phase: eGamePhase.Main, IsHeld: false } };

    void SetupInput()
    {
        var ground = GameTouchCollider.Create<BoxCollider>("BackGroundCollider", m_field);
        ground.Get<BoxCollider>()!.Size = Views.Battle.MapManager.GetMapSize() / 100f;
        SortLayer.SetDepth(ground.Object, SortLayer.Type.BackGround);
        m_playerInputDoubleClick.SingleClickAction = _ => OnUnitTapped(m_hud.SelectPlayer);
        m_playerInputDoubleClick.DoubleClickAction = _ => OnUnitTapped(m_hud.ExecutePlayerSkill);
    }

    void Tap(object? touched, string senderName)
    {
        switch (touched)
        {
            case null:
                CancelSelection();
                break;
            case Player when !IsFighting:
                break;
            case Player player when !IsSkillReady(player):
                m_hud.SelectPlayer(player);
                break;
            case Player:
                // Only units have an action for two taps. Everything else reacts to the first tap at once.
                m_playerInputDoubleClick.Run(senderName);
                break;
            case Enemy enemy:
                m_hud.SelectEnemy(enemy);
                break;
            case SummonPoint point:
                m_hud.SelectSummonPoint(point);
                break;
        }
    }

    /// <summary>Acts on a unit, unless the player has picked up another one while a second tap was awaited.</summary>
    bool OnUnitTapped(Action<Player> act)
    {
        if (!IsFighting || m_hud.IsGrasping || m_lastTapped is not Player player) return false;

        act(player);
        return true;
    }

    internal static bool IsSkillReady(Player player) =>
        !player.IsSkillBan
            && (player.Skill?.GetStatus() == Skill.Status.Usable
                || player.SpecialSkill?.GetStatus() == Skill.Status.Usable);

    void CancelSelection()
    {
        m_hud.CancelSelectPlayer();
        m_hud.CancelSelectEnemy();
    }
}
