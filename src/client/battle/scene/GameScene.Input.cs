namespace kvo.client.battle;

/// <summary>
/// What a touch on the field does. One tap chooses a unit, two taps fire its skill, a long press picks it up, and a
/// drag moves the map. Recorded battles ignore touches.
/// </summary>
public sealed partial class GameScene
{
    readonly InputDoubleClick m_playerInputDoubleClick = new();
    object? m_lastTapped;
    FieldTouches? m_touches;

    public FieldTouches Touches => m_touches!;

    /// <summary>Taps choose nothing while the map moves or a second finger is down.</summary>
    static bool IsFingerBusy =>
        PointerSystem.Current.Touches.Count > 1 || cCameraUtl.GetMainScrollCamera(Camera.Main!).IsScrolling;

    protected override bool ActOnClick(string senderName)
    {
        if (Battle == null || IsReplay || IsFingerBusy) return false;
        // Releasing a dragged unit must not choose the one below it.
        if (m_hud.IsGrasping || PointerSystem.Current.LastClick.IsRepeated) return true;

        var touched = Touches.Find(senderName);
        // A tap on something else replaces one that still waits for a second tap.
        if (touched is not Player player || player != m_lastTapped || !IsSkillReady(player))
            m_playerInputDoubleClick.SetClickFlag(false);
        m_lastTapped = touched;
        if (FieldTouches.IsGround(senderName)) CancelSelection();
        else if (touched != null) Tap(touched, senderName);
        else return false;
        return true;
    }

    protected override bool ActOnLongClick(string senderName)
    {
        if (Battle == null || IsReplay || IsFingerBusy || Touches.Find(senderName) is not Player player) return false;
        if (!IsFighting || m_hud.IsGrasping) return true;

        m_hud.CancelSelectPlayer();
        // The same press ends with a click, which has to be ignored.
        m_playerInputDoubleClick.SetClickFlag(false);
        if (player.IsMovePossible) m_hud.GraspPlayer(player);
        return true;
    }

    bool IsFighting => Battle is { IsSuspended: false, Loop: { Phase: eGamePhase.Main, IsHeld: false } }
        && !Life.IsAlive(m_leavePage);

    void SetupInput()
    {
        m_touches = new FieldTouches(Views);
        m_playerInputDoubleClick.SingleClickAction = name => OnUnitTapped(name, m_hud.SelectPlayer);
        m_playerInputDoubleClick.DoubleClickAction = name => OnUnitTapped(name, m_hud.ExecutePlayerSkill);
    }

    void Tap(object touched, string senderName)
    {
        switch (touched)
        {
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

    /// <summary>
    /// Acts on a unit, unless it has left the field while a second tap was awaited, or the player has picked up another
    /// one meanwhile.
    /// </summary>
    bool OnUnitTapped(string senderName, Action<Player> act)
    {
        if (!IsFighting || m_hud.IsGrasping || Touches.Find(senderName) is not Player player) return false;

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
