namespace kvo.client.battle;

/// <summary>
/// Whoever hangs on the player's finger: a unit from the bar that is to be sent, or one of the field that is to go
/// elsewhere. It shows where he could stand and whom he would reach from there. Let go over a circle that takes him he
/// is sent; anywhere else nothing has happened. A click on the bar chooses him as well: then he follows the mouse, and
/// the next click says where he goes.
/// </summary>
/// <remarks>Where he could be let go is decided in CharacterGraspIcon.Places.cs.</remarks>
public sealed partial class CharacterGraspIcon
{
    const int PickUpSound = 102004;

    /// <summary>So much higher than it will stand it hovers over a circle.</summary>
    const float Lift = 0.14f;

    readonly GameSystem m_battle;
    readonly BattleViews m_views;
    readonly MovePoints m_movePoints;
    readonly SceneObject m_cancelButton;

    /// <summary>Its place is where he would stand.</summary>
    readonly SceneObject m_object;
    readonly RangeView m_rangeView;

    /// <summary>Null for a unit that stands on the field already.</summary>
    CharacterStandbyData? m_entry;
    Player? m_mover;
    SceneObject? m_figure;
    cSoundPlayer? m_voice;
    CharacterStandbyData? m_speaker;

    /// <summary>The finger that took him has been on the field.</summary>
    bool m_hasLeftBar;

    /// <summary>He was clicked, not pulled: no finger holds him until the next click.</summary>
    bool m_isClicked;

    /// <param name="cancelButton">Shown while a token is pulled that can be let go anywhere.</param>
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

    /// <summary>He as he would be; null for a unit that stands on the field already.</summary>
    public Player? Preview { get; private set; }

    /// <summary>A unit of the field was let go over a circle.</summary>
    public required Action<Player, SummonPoint> Moved { get; init; }

    /// <summary>Somebody of the bar was let go where he can come, and will come now.</summary>
    public required Action Sending { get; init; }

    PlayerData Data => m_entry?.Data ?? m_mover!.PlayerData;

    /// <summary>On the screen: the first one that touches, or the mouse.</summary>
    static Vector2 Finger =>
        PointerSystem.Current.Touches is [var touch, ..] ? touch.Position : PointerSystem.Current.Position;

    /// <summary>Takes somebody from the bar.</summary>
    public void SetData(CharacterStandbyData entry)
    {
        Clear();
        m_entry = entry;
        Preview = m_battle.PlayerManager.CreatePreview(entry.Data);
        Begin(Preview);
        Speak(entry);
    }

    /// <summary>Takes somebody from the field. He stays there until he is let go.</summary>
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

        if (!CanGoOn()) Clear();
        else if (InputManager.IsTouchEnded && IsClick()) m_isClicked = true;
        else if (InputManager.IsTouchEnded || !InputManager.IsTouching && !m_isClicked) LetGo();
        // Who has become too dear waits where he is.
        else if (m_entry?.IsReady() != false) Follow(Finger);
    }

    /// <summary>Nobody hangs on the finger any more, and nothing has happened.</summary>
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

    /// <summary>Tokens have no voice. Who is taken again begins anew; another one doesn't interrupt him.</summary>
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

        // The token of somebody who has left meanwhile can't come any more.
        return m_battle.PlayerManager.GetStanbyData(m_entry!.Index, m_entry.Data.IsAddBattleMember) == m_entry;
    }

    /// <summary>Of somebody in the bar: the finger went up again where it came down.</summary>
    bool IsClick() => m_entry != null && !m_hasLeftBar && !m_isClicked;

    /// <param name="finger">On the screen.</param>
    void Follow(Vector2 finger)
    {
        bool isOverField = IsOverField(finger);
        m_hasLeftBar |= isOverField;
        var place = Camera.Main!.ToWorld(finger);
        // A finger that pulls would hide a figure that stands under it. A click means the place that it hits.
        var lift = D.BATTLE_CHARACTER_PLACEMENT_POSITION;
        FindPlace(m_isClicked ? place : place + new Vector2(lift.X, lift.Y), place, isOverField);
        var stand = m_point?.GetPosition() ?? place;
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
        if (isPlace && mover != null) Moved(mover, point!);
        Clear();
        if (!isPlace || entry == null) return;

        m_voice?.Stop(0f);
        Sending();
        m_battle.Commands.CallSummonAction(entry.Index, point, place, entry.Data.IsAddBattleMember);
    }

    /// <summary>It breathes at its usual pace while the battle goes slowly.</summary>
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
