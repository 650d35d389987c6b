namespace kvo.client.battle;

/// <summary>The buttons around a chosen unit: fire its skill, move it, call it back.</summary>
public sealed class PlayerActionView : Component
{
    /// <summary>
    /// Where the middle of a button may be. The whole button is seen there, and none covers the bar with the values of
    /// the unit.
    /// </summary>
    static readonly Vector2 MostLeftAndLow = new(-588f, -178f), MostRightAndHigh = new(588f, 320f);

    [Template] Button m_SkillButton = null!;
    [Template] Button m_EvacuateButton = null!;
    [Template] Button m_MoveButton = null!;

    /// <summary>Shown where skills are allowed. Another object takes its place where they are forbidden.</summary>
    [Template] SceneObject m_SkillMeterObject = null!;
    [Template] SceneObject m_SkillDisableObject = null!;

    [Template] SkillMeter m_skillMeter = null!;
    [Template] SkillMeter m_specialSkillMeter = null!;

    Player? m_SelectPlayer;

    /// <summary>Whether there was a free circle to move to when the unit was chosen.</summary>
    bool m_Moveable;
    Vector3[]? m_DefaultButtonLocalPositions;

    // Why the buttons are grey; null while they aren't.
    eMessage? m_skillRefusal;
    eMessage? m_moveRefusal;
    eMessage? m_evacuateRefusal;

    public Action<Player>? SkillPressed { get; set; }
    public Action<Player>? MovePressed { get; set; }
    public Action<Player>? EvacuatePressed { get; set; }

    /// <summary>
    /// Whether a finger rests on the skill's button. The skill's reach is shown then, before it is fired.
    /// </summary>
    public bool IsSkillHeld => m_SkillButton.State == ControlState.Pressed;

    public void OnSkillButton() => SkillPressed?.Invoke(m_SelectPlayer!);
    public void OnMoveButton() => MovePressed?.Invoke(m_SelectPlayer!);
    public void OnEvacuateButton() => EvacuatePressed?.Invoke(m_SelectPlayer!);

    /// <param name="player">The chosen unit; null hides the buttons.</param>
    public void Show(Player? player)
    {
        Object.IsActive = player != null;
        bool isNew = player != m_SelectPlayer;
        m_SelectPlayer = player;
        if (player == null) return;

        if (isNew) m_Moveable = player.Battle.SummonPointManager.Movement.ExistsPickupMovePoint(player);
        StayAround(player);
        ShowSkill(player);
        Allow(m_MoveButton, WhyNotMoved(player), ref m_moveRefusal);
        Allow(m_EvacuateButton, player.IsEvacuateBan ? eMessage.BATTLE_GUEST_STAYS : null, ref m_evacuateRefusal);
        if (isNew) UpdateButtonPosition();
    }

    // The player may have moved the map since the buttons were shown.
    protected override void OnLateFrame()
    {
        if (m_SelectPlayer != null) StayAround(m_SelectPlayer);
    }

    void StayAround(Player player) =>
        Place.LocalPosition = new Vector3(Camera.Main!.ToCanvas(player.GetPosition()), Place.LocalPosition.Z);

    /// <summary>Some guests have to stay where they are, however many circles are free.</summary>
    eMessage? WhyNotMoved(Player player) =>
        player.IsMoveBan ? eMessage.BATTLE_MOVE_NOT_NOW
        : !m_Moveable ? eMessage.BATTLE_MOVE_NOWHERE
        : player.IsMovePossible ? null
        : player.Battle.SortieCostManager.Point < player.MoveCost ? eMessage.TOAST_GAME_SHORTAGE_POINT
        : eMessage.BATTLE_MOVE_NOT_NOW;

    // Hot: every frame. The text is only looked up when the reason has changed.
    static void Allow(Button button, eMessage? refusal, ref eMessage? shown)
    {
        if (refusal == shown) return;

        shown = refusal;
        button.AllowUnless(refusal);
    }

    void ShowSkill(Player player)
    {
        var status = player.GetSkillStatus();
        bool isSpecial = status == Player.SkillStatus.ActiveSpecialSkill;
        Allow(m_SkillButton, status == Player.SkillStatus.NoHaveSkill ? eMessage.BATTLE_SKILL_NONE
            : player.IsSkillBan ? eMessage.BATTLE_SKILL_NOT_NOW : null, ref m_skillRefusal);
        m_SkillDisableObject.IsActive = player.IsSkillBan;
        m_SkillMeterObject.IsActive = !player.IsSkillBan;
        m_skillMeter.Object.IsActive = status == Player.SkillStatus.ActiveSkill;
        m_specialSkillMeter.Object.IsActive = isSpecial;
        if (isSpecial) m_specialSkillMeter.OnUpdate(player.SpecialSkill, other: player.Skill);
        else m_skillMeter.OnUpdate(player.Skill);
    }

    /// <summary>
    /// Places the buttons once for each choice, so that they don't slide about while the unit moves. At the edges of
    /// the field they move aside together, because they would cover each other otherwise.
    /// </summary>
    void UpdateButtonPosition()
    {
        Placement[] buttons = [m_SkillButton.Place, m_EvacuateButton.Place, m_MoveButton.Place];
        m_DefaultButtonLocalPositions ??= Array.ConvertAll(buttons, static button => button.LocalPosition);
        for (int i = 0; i < buttons.Length; i++) buttons[i].LocalPosition = m_DefaultButtonLocalPositions[i];

        var screen = Place.Parent!;
        var places = Array.ConvertAll(
            buttons, button => screen.ToLocal(new Vector2(button.Position.X, button.Position.Y)));
        var aside = Vector2.Zero;
        foreach (var place in places)
            aside += Vector2.Clamp(place + aside, MostLeftAndLow, MostRightAndHigh) - (place + aside);
        if (aside == Vector2.Zero) return;

        foreach (var (button, place) in buttons.Zip(places))
            button.Position = new Vector3(screen.ToWorld(place + aside), button.Position.Z);
    }
}
