namespace kvo.client.battle;

/// <summary>
/// A unit that follows the player's finger: one from the bar that is to be sent, or one of the field that is to move.
/// It shows where the unit can stand and whom it would reach from there. Released over a circle that takes it, the
/// unit is sent; anywhere else nothing happens. After a click on the bar the unit follows the mouse, and the next
/// click places it.
/// </summary>
/// <remarks>CharacterGraspIcon.Places.cs finds the places where the unit can be released.</remarks>
public sealed partial class CharacterGraspIcon
{
    const int PickUpSound = 102004;

    /// <summary>How much higher a figure hovers over a circle than it will stand there, in field units.</summary>
    const float Lift = 0.14f;

    readonly GameSystem m_battle;
    readonly BattleViews m_views;
    readonly MovePoints m_movePoints;
    readonly SceneObject m_cancelButton;

    /// <summary>Placed where the unit would stand; its figure is drawn inside.</summary>
    readonly SceneObject m_object;
    readonly RangeView m_rangeView;

    /// <summary>The entry of the bar; null for a unit that is on the field already.</summary>
    CharacterStandbyData? m_entry;
    Player? m_mover;
    SceneObject? m_figure;
    cSoundPlayer? m_voice;
    CharacterStandbyData? m_speaker;

    /// <summary>Whether the finger that picked the unit up has been on the field since.</summary>
    bool m_hasLeftBar;

    /// <summary>Whether the unit was clicked instead of dragged: it follows the mouse until the next click.</summary>
    bool m_isClicked;

    /// <param name="cancelButton">Shown while the player drags a token that can be placed anywhere.</param>
    public CharacterGraspIcon(GameSystem battle, BattleViews views, MovePoints movePoints, SceneObject cancelButton)
    {
        (m_battle, m_views, m_movePoints, m_cancelButton) = (battle, views, movePoints, cancelButton);
        m_object = new SceneObject("CharacterGraspIcon", views.Field) { IsActive = false };
        SortLayer.SetDepth(m_object, SortLayer.Type.Frontmost);
        m_rangeView = new RangeView(views, SortLayer.GetDepth(SortLayer.Type.RangeCircle));
        m_range = RangeData.Create(battle, eRangeShape.Circle);
        m_cancelButton.IsActive = false;
    }

    public bool IsGrasping => m_entry != null || m_mover != null;

    /// <summary>The unit as it would be on the field; null for one that is there already.</summary>
    public Player? Preview { get; private set; }

    /// <summary>Called when a unit of the field was released over another circle.</summary>
    public required Action<Player, SummonPoint> Moved { get; init; }

    /// <summary>Called when a unit of the bar was released where it can be placed, just before it comes.</summary>
    public required Action Sending { get; init; }

    PlayerData Data => m_entry?.Data ?? m_mover!.PlayerData;

    /// <summary>The place of the first finger or of the mouse, on the screen.</summary>
    static Vector2 Finger =>
        PointerSystem.Current.Touches is [var touch, ..] ? touch.Position : PointerSystem.Current.Position;

    /// <summary>Picks up a unit from the bar.</summary>
    public void SetData(CharacterStandbyData entry)
    {
        Clear();
        m_entry = entry;
        Preview = m_battle.PlayerManager.CreatePreview(entry.Data);
        Begin(Preview);
        Speak(entry);
    }

    /// <summary>Picks up a unit of the field. It stays where it is until the finger is released.</summary>
    public void SetData(Player player)
    {
        Clear();
        m_mover = player;
        m_movePoints.PickupMovePoint(player);
        Begin(player);
    }

    // Hot: every frame.
    public void ActUpdate()
    {
        if (!IsGrasping) return;

        // A quick finger can reach its goal and be released there between two frames.
        if (InputManager.IsTouchEnded) Follow(Finger);
        if (!CanGoOn()) Clear();
        else if (InputManager.IsTouchEnded && IsClick())
        {
            m_isClicked = true;
            PointerSystem.Current.LastClick.Remember(m_object);
        }
        else if (InputManager.IsTouchEnded || !InputManager.IsTouching && !m_isClicked) LetGo();
        // A unit that has become too expensive meanwhile stays where it is.
        else if (m_entry?.IsReady() != false) Follow(Finger);
    }

    /// <summary>Lets go of the unit without sending or moving it.</summary>
    public void Clear()
    {
        if (!IsGrasping) return;

        (m_entry, m_mover, Preview) = (null, null, null);
        (m_point, m_isPlace) = (null, false);
        m_hasLeftBar = m_isClicked = false;
        m_figure?.Destroy();
        m_figure = null;
        m_object.IsActive = false;
        m_cancelButton.IsActive = false;
        m_rangeView.Hide();
        m_views.PointAt(null);
        m_movePoints.DropoffMovePoint();
    }

    void Begin(Player who)
    {
        m_figure = CreateFigure(who);
        m_object.Place.LocalScale = new Vector3(m_battle.SizeRate, m_battle.SizeRate, 1f);
        m_object.IsActive = true;
        m_views.Sound(PickUpSound);
        m_cancelButton.IsActive = m_entry?.Data is TokenData { TokenType: eTokenCategory.Field };
        ActUpdate();
    }

    /// <summary>
    /// Lets the unit speak. Tokens have no voice. Picking the same unit up again restarts its words; another unit
    /// doesn't interrupt them.
    /// </summary>
    void Speak(CharacterStandbyData entry)
    {
        if (m_speaker == entry) m_voice?.Stop(0f);
        m_speaker = entry;
        var data = entry.Data;
        m_voice = data.IsToken
            ? null
            : SoundManager.Instance.PlayVoice(data.ResourceId, (int)data.SdCharaDrawIllust, eVoiceType.Put_1);
    }

    bool CanGoOn()
    {
        if (Clock.Scale == 0f || CanvasCoverManager.Instance.IsAnyCoverCalled) return false;
        if (InputManager.Instance.IsTouchingCancel) return false;
        if (m_mover != null)
            return m_mover.IsMovePossible && m_battle.PlayerManager.GetBattleObjects().Contains(m_mover);

        // A token can't be sent any more when its owner has left meanwhile.
        return m_battle.PlayerManager.GetStanbyData(m_entry!.Index, m_entry.Data.IsAddBattleMember) == m_entry;
    }

    /// <summary>
    /// Whether a finger pressed an icon of the bar and was released there. A double click counts as one.
    /// </summary>
    bool IsClick() =>
        m_entry != null && !m_hasLeftBar && (!m_isClicked || PointerSystem.Current.LastClick.IsRepeated);

    /// <param name="finger">Its place on the screen.</param>
    void Follow(Vector2 finger)
    {
        bool isOverField = IsOverField(finger);
        m_hasLeftBar |= isOverField;
        var under = Camera.Main!.ToWorld(finger);
        // A finger would hide a figure right under it, so a dragged one is lifted. A clicked one stands exactly where
        // the mouse points.
        var lift = D.BATTLE_CHARACTER_PLACEMENT_POSITION;
        var place = m_isClicked ? under : under + new Vector2(lift.X, lift.Y);
        var stand = FindPlace(place, under, isOverField);
        m_object.Place.LocalPosition = new Vector3(stand, m_object.Place.LocalPosition.Z);
        m_figure?.Place.LocalPosition = new Vector3(0f, m_point == null ? 0f : Lift, 0f);
        m_range.SetCenterPosition(stand);
        m_rangeView.Show(m_range, m_isPlace ? eRangeStyle.Normal : eRangeStyle.OutRange);
    }

    void LetGo()
    {
        var (entry, mover, point) = (m_entry, m_mover, m_point);
        var place = new Vector2(m_object.Place.LocalPosition.X, m_object.Place.LocalPosition.Y);
        bool isPlace = m_isPlace && entry?.IsReady() != false;
        // The second half of a double click would choose the unit that stands there now.
        if (m_isClicked && IsOverField(Finger)) PointerSystem.Current.LastClick.Remember(m_object);
        if (isPlace && mover != null) Moved(mover, point!);
        Clear();
        if (!isPlace || entry == null) return;

        m_voice?.Stop(0f);
        Sending();
        m_battle.Commands.CallSummonAction(entry.Index, point, place, entry.Data.IsAddBattleMember);
    }

    /// <summary>The figure's motion keeps its usual speed while the battle is slowed down.</summary>
    SceneObject CreateFigure(Player who)
    {
        var holder = new SceneObject("Figure", m_object);
        if (!who.Data.IsBom && m_views.Store.Find(FighterViews.FigurePathOf(who.Data))?.Copy(holder) is { } body)
        {
            body.IsActive = true;
            if (body.GetBelow<SkeletonView>() is not { } figure) return holder;

            float size = who.Data.DrawSize / 100f;
            figure.Place.LocalScale = new Vector3(who.InGameObjectData.IsMirrored ? -size : size, size, 1f);
            figure.Color = who.Data.ColorSetting;
            figure.ClockKind = AnimationClock.Unscaled;
            figure.SetMotion("wait", isLoop: true);
            return holder;
        }
        var picture = holder.Add<SpriteView>();
        picture.Color = who.Data.ColorSetting;
        GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(
            cCharacterResourcePath.GetGraspPath(who.Data.ResourceId, (int)who.Data.IconDrawIllust),
            sprite =>
            {
                if (Life.IsAlive(picture)) picture.Sprite = sprite;
            });
        return holder;
    }
}
