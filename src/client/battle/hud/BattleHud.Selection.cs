namespace kvo.client.battle;

/// <summary>The unit that the player has chosen or is dragging, and what can be done with it.</summary>
public sealed partial class BattleHud
{
    const int MoveSound = 102003;

    // How many frames the edges of the picture take to darken when time slows down, and to brighten afterwards.
    const float DarkenFrames = 4f;
    const float BrightenFrames = 6f;

    [Template] PlayerIconScrollView m_playerIconScrollView = null!;
    [Template] PlayerInfoZone m_playerInfoZone = null!;
    [Template] PlayerActionView m_playerActionView = null!;
    [Template] SceneObject m_tokenCancel = null!;

    /// <summary>Darkens the edges of the field while time is slow.</summary>
    [Template] ImageView m_focus = null!;

    MovePoints m_movePoints = null!;
    CharacterGraspIcon m_graspIcon = null!;
    PlayerRangeView m_playerRangeView = null!;
    Player? m_selected;

    /// <summary>Time is slow while the player looks at a unit or drags one.</summary>
    public bool IsTimeSlow => m_selected != null || IsGrasping;

    /// <summary>Whether the player is dragging a unit.</summary>
    public bool IsGrasping => m_graspIcon.IsGrasping;

    /// <summary>Chooses a unit that was tapped once.</summary>
    public void SelectPlayer(Player player)
    {
        if (player == m_selected || !CanBeSelected(player)) return;

        CancelSelectPlayer();
        m_selected = player;
    }

    /// <summary>Fires the skill of a unit that was tapped twice, if the skill is ready.</summary>
    public void ExecutePlayerSkill(Player player)
    {
        if (Battle.Commands.ActExecutePlayerSkill(player, isCheckAutoSkill: false)) CancelSelectPlayer();
    }

    /// <summary>
    /// After a long press on a unit, the unit follows the finger until it is released, if it can move.
    /// </summary>
    public void GraspPlayer(Player player)
    {
        CancelSelectPlayer();
        if (player.IsMovePossible) m_graspIcon.SetData(player);
    }

    /// <summary>After a tap on a circle the chosen unit goes there, if it can.</summary>
    public void SelectSummonPoint(SummonPoint point)
    {
        if (m_selected is not { IsMovePossible: true }) CancelSelectEnemy();
        MoveTo(m_selected, point);
    }

    /// <summary>Ends the choice of a unit.</summary>
    public void CancelSelectPlayer()
    {
        m_selected = null;
        m_playerRangeView.Show(null, withSkill: false);
        m_graspIcon.Clear();
        m_movePoints.DropoffMovePoint();
    }

    void SetupSelection()
    {
        m_movePoints = new MovePoints(Battle, m_scene.Views);
        m_graspIcon = new CharacterGraspIcon(Battle, m_scene.Views, m_movePoints, m_tokenCancel)
        {
            Moved = MoveTo,
            Sending = m_scene.Tutorial.OnSending,
        };
        m_playerRangeView = new PlayerRangeView(m_scene.Views);
        m_playerActionView.SkillPressed = player =>
        {
            if (!GameScene.IsSkillReady(player))
                cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.BATTLE_SKILL_NOT_NOW));
            ExecutePlayerSkill(player);
        };
        m_playerActionView.MovePressed = m_movePoints.PickupMovePoint;
        m_playerActionView.EvacuatePressed = AskToEvacuate;
        m_playerIconScrollView.Setup(Battle, entry =>
        {
            if (m_scene.IsHandFree && !m_scene.Tutorial.LocksIcons && !Battle.IsSuspended) m_graspIcon.SetData(entry);
        });
    }

    // Hot: every frame.
    void UpdateSelection()
    {
        if (m_selected != null && !CanBeSelected(m_selected)) CancelSelectPlayer();
        m_graspIcon.ActUpdate();
        m_playerIconScrollView.ActUpdate();
        m_movePoints.Update();
        cCameraUtl.GetMainScrollCamera(Camera.Main!).Scrollable = !IsGrasping;

        var shown = m_graspIcon.Preview ?? m_selected;
        m_playerInfoZone.Show(shown);
        m_playerIconScrollView.Object.IsActive = shown == null;
        m_playerActionView.Show(m_movePoints.AreLit ? null : m_selected);
        if (!IsGrasping) m_playerRangeView.Show(m_selected, m_playerActionView.IsSkillHeld);
        UpdateFocus();
    }

    /// <summary>A unit can't be chosen when it has left the field or is nowhere on it at the moment.</summary>
    bool CanBeSelected(Player player) =>
        Battle.PlayerManager.GetBattleObjects().Contains(player)
        && !(player.IsMoving && player.MoveAction == eMoveActionType.Warp);

    /// <summary>
    /// Sends the unit to a circle. If the way can't be paid yet, the unit stays chosen, because it can be paid soon.
    /// </summary>
    void MoveTo(Player? player, SummonPoint point)
    {
        bool isWay = player is { IsMovePossible: true } && m_movePoints.IsPickUp(point);
        if (isWay && Battle.SummonPointManager.Movement.GetMoveCost(player!, point) > Battle.SortieCostManager.Point)
        {
            cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.TOAST_GAME_SHORTAGE_POINT));
            return;
        }
        CancelSelectPlayer();
        if (!isWay) return;

        m_scene.Views.Sound(MoveSound);
        if (player!.IsSkillActivated && !player.IsMovableSkill)
            BattleQuestion.Ask(m_scene, cMessageExpand.GetMessage(eMessage.BATTLE_SKILL_MOVE_UNIT), isYes =>
            {
                if (isYes) Battle.Commands.ActMoveTargetPoint(player, point);
            });
        else Battle.Commands.ActMoveTargetPoint(player, point);
    }

    void AskToEvacuate(Player player)
    {
        var question = cMessageExpand.GetMessage(eMessage.BATTLE_EVACUATION_UNIT, player.GetEvacuateCost());
        BattleQuestion.Ask(m_scene, question, isYes =>
        {
            // The unit may have fallen while the question was open.
            if (isYes && CanBeSelected(player)) Battle.Commands.ActEvacuate(player);
            CancelSelectPlayer();
        });
    }

    void UpdateFocus()
    {
        float step = Clock.UnscaledFrameTime * Clock.FramesPerSecond / (IsTimeSlow ? DarkenFrames : -BrightenFrames);
        float alpha = Math.Clamp(m_focus.Color.A + step, 0f, 1f);
        m_focus.Object.IsActive = alpha > 0f;
        if (m_focus.Color.A != alpha) m_focus.Color = m_focus.Color.WithAlpha(alpha);
    }
}
