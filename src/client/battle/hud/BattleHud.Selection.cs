namespace kvo.client.battle;

/// <summary>Whom the player has chosen on the field or taken in hand, and what he can do with him.</summary>
public sealed partial class BattleHud
{
    const int MoveSound = 102003;

    // How fast the edges of the picture darken while time is slow, and brighten again, in frames.
    const float DarkenFrames = 4f;
    const float BrightenFrames = 6f;

    [Template] PlayerIconScrollView m_playerIconScrollView = null!;
    [Template] PlayerInfoZone m_playerInfoZone = null!;
    [Template] PlayerActionView m_playerActionView = null!;
    [Template] SceneObject m_tokenCancel = null!;

    /// <summary>Over the field while time is slow.</summary>
    [Template] ImageView m_focus = null!;

    MovePoints m_movePoints = null!;
    CharacterGraspIcon m_graspIcon = null!;
    PlayerRangeView m_playerRangeView = null!;
    Player? m_selected;

    /// <summary>He looks for a circle for the chosen one.</summary>
    bool m_isChoosingPoint;

    /// <summary>While the player looks at a unit or drags one, time is slow.</summary>
    public bool IsTimeSlow => m_selected != null || IsGrasping;

    /// <summary>A unit hangs on the finger.</summary>
    public bool IsGrasping => m_graspIcon.IsGrasping;

    /// <summary>One tap on a unit.</summary>
    public void SelectPlayer(Player player)
    {
        if (player == m_selected || !CanBeSelected(player)) return;

        CancelSelectPlayer();
        m_selected = player;
    }

    /// <summary>Two taps on a unit whose skill is ready.</summary>
    public void ExecutePlayerSkill(Player player)
    {
        if (Battle.Commands.ActExecutePlayerSkill(player, isCheckAutoSkill: false)) CancelSelectPlayer();
    }

    /// <summary>A unit that may move was held: it hangs on the finger until it is let go.</summary>
    public void GraspPlayer(Player player)
    {
        CancelSelectPlayer();
        m_graspIcon.SetData(player);
    }

    /// <summary>A tap on a circle: a chosen unit goes there, if it can.</summary>
    public void SelectSummonPoint(SummonPoint point)
    {
        if (m_selected is not { IsMovePossible: true }) CancelSelectEnemy();
        MoveTo(m_selected, point);
    }

    /// <summary>Nobody is chosen any more.</summary>
    public void CancelSelectPlayer()
    {
        m_selected = null;
        m_isChoosingPoint = false;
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
        m_playerActionView.SkillPressed = ExecutePlayerSkill;
        m_playerActionView.MovePressed = LookForPoint;
        m_playerActionView.EvacuatePressed = AskToEvacuate;
        m_playerIconScrollView.Setup(Battle, entry =>
        {
            if (!m_scene.IsReplay && !m_scene.Tutorial.LocksIcons && !Battle.IsSuspended) m_graspIcon.SetData(entry);
        });
    }

    // Hot: every frame.
    void UpdateSelection()
    {
        if (m_selected != null && !CanBeSelected(m_selected)) CancelSelectPlayer();
        m_playerIconScrollView.ActUpdate();
        m_graspIcon.ActUpdate();
        m_movePoints.Update();
        cCameraUtl.GetMainScrollCamera(Camera.Main!).Scrollable = !IsGrasping;

        var shown = m_graspIcon.Preview ?? m_selected;
        m_playerInfoZone.Show(shown);
        m_playerIconScrollView.Object.IsActive = shown == null;
        m_playerActionView.Show(m_isChoosingPoint ? null : m_selected);
        if (!IsGrasping) m_playerRangeView.Show(m_selected, m_playerActionView.IsSkillHeld);
        UpdateFocus();
    }

    /// <summary>Nobody who has left, or is nowhere at the moment.</summary>
    bool CanBeSelected(Player player) =>
        Battle.PlayerManager.GetBattleObjects().Contains(player)
        && !(player.IsMoving && player.MoveAction == eMoveActionType.Warp);

    void LookForPoint(Player player)
    {
        m_isChoosingPoint = true;
        m_movePoints.PickupMovePoint(player);
    }

    /// <summary>Who is chosen stays so only when his way can't be paid: soon it can.</summary>
    void MoveTo(Player? player, SummonPoint point)
    {
        bool isWay = player is { IsMovePossible: true } && m_movePoints.IsPickUp(point);
        if (isWay && Battle.SummonPointManager.Movement.GetMoveCost(player!, point) > Battle.SortieCostManager.Point)
        {
            cToastTypeExpand.Regret(cMessageExpand.GetText(eMessage.TOAST_GAME_SHORTAGE_POINT));
            return;
        }
        CancelSelectPlayer();
        if (!isWay) return;

        m_scene.Views.Sound(MoveSound);
        if (player!.IsSkillActivated && !player.IsMovableSkill)
            BattleQuestion.Ask(Battle, cMessageExpand.GetMessage(eMessage.BATTLE_SKILL_MOVE_UNIT), isYes =>
            {
                if (isYes) Battle.Commands.ActMoveTargetPoint(player, point);
            });
        else Battle.Commands.ActMoveTargetPoint(player, point);
    }

    void AskToEvacuate(Player player)
    {
        var question = cMessageExpand.GetMessage(eMessage.BATTLE_EVACUATION_UNIT, player.GetEvacuateCost());
        BattleQuestion.Ask(Battle, question, isYes =>
        {
            // He may have fallen while the question was on its way.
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
