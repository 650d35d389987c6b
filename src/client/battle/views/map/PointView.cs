using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// A circle on the ground. It is pale until the player has to choose a place. <see cref="PickUp"/> lights it and
/// writes the price of the way on it.
/// </summary>
public sealed class PointView
{
    const string Folder = "Battle/Btl_SummonPoint/Btl_Summon_";
    const string MoveCostPath = $"{Folder}MoveCost.prefab";
    const string SpecialFolder = "Battle/Btl_SummonPointSpecial/Sp_1/";

    // Depth, seen from the circle. The price lies in front of the reach of the unit that wants to move there.
    const float MoveCostDepth = -560f;
    const float TreasureDepth = -100f;

    // An open chest lies in front of all fighters. Otherwise its finder would hide it, depending on the place.
    const float OpenTreasureDepth = -140f;

    // The colours of a way that can be paid and of one that can't: as pale as the icon of a unit that is too
    // expensive.
    static readonly Color Payable = Color.White;
    static readonly Color TooDear = Color.Parse("#8E93AD");
    static readonly Vector3 ArrowOffset = new(-0.3f, 0.8f, 0f);
    static readonly Vector2 TouchSize = new(0.94f, 0.6f);

    /// <summary>While the player chooses a circle, the lit ones can be touched in front of all fighters.</summary>
    const float LitTouchDepth = -200f;

    /// <summary>Steps between the effect and the moment in which the circle appears or disappears.</summary>
    const int HideSteps = 5;

    /// <summary>The effect where a circle appears or disappears, and where a guest arrives.</summary>
    internal const string ComingPath = "Battle/Btl_Route/Btl_Route_1/Btl_Route_1.prefab";

    readonly BattleViews m_views;
    readonly SceneObject m_object;
    readonly SceneObject? m_on;
    readonly SceneObject? m_off;
    readonly SceneObject? m_sealedOn;
    readonly SceneObject? m_sealedOff;
    readonly SceneObject? m_special;
    readonly SceneObject? m_moveCost;
    readonly SpriteView? m_moveCostPlate;
    readonly GameTouchCollider? m_touch;

    /// <summary>The chest on this circle, first closed and then open, until its contents have been shown.</summary>
    MultiDrawObject? m_chest;
    bool m_isChestOpen;
    SceneObject? m_arrow;
    bool m_isHidden;
    long m_changeStep;

    /// <param name="isPreview">Nobody fights yet: the circle is lit, and chests on it aren't shown.</param>
    internal PointView(BattleViews views, SceneObject canvas, SummonPoint point, bool isPreview)
    {
        m_views = views;
        Point = point;
        m_object = new SceneObject($"SummonPoint_{point.Id}", canvas);
        m_object.Place.LocalPosition = new Vector3(point.GetPosition(), 0f);
        m_object.Place.LocalScale = new Vector3(views.Battle.SizeRate, views.Battle.SizeRate, 1f);
        m_off = Add(LookPath(point, isOn: false));
        m_on = Add(LookPath(point, isOn: true));
        m_sealedOff = point.IsSealed ? Add(SealPath(point, isOn: false)) : null;
        m_sealedOn = point.IsSealed ? Add(SealPath(point, isOn: true)) : null;
        m_special = point.SpecialPointCategory == eSpecialPointCategory.Normal ? AddSpecial() : null;
        m_isHidden = point.IsHide;
        m_object.IsActive = !m_isHidden;
        IsPickUp = isPreview;
        m_touch = isPreview ? null : CreateTouch();
        Refresh();
        if (isPreview) return;

        m_moveCost = Add(MoveCostPath);
        m_moveCost?.Place.LocalPosition = new Vector3(0f, 0f, MoveCostDepth);
        m_moveCostPlate = m_moveCost?.Find<SpriteView>("Control/Chip");
        m_chest = CreateChest("App", TreasureDepth);
        m_chest?.Play();
    }

    public SummonPoint Point { get; }

    /// <summary>The name with which touches are reported.</summary>
    public string TouchName => m_object.Name;

    /// <summary>Whether the circle is lit, so that the player can choose it.</summary>
    public bool IsPickUp { get; private set; }

    internal static IEnumerable<string> PathsOf(SummonPoint point, bool isPreview) => new[]
    {
        LookPath(point, isOn: false), LookPath(point, isOn: true),
        point.IsSealed ? SealPath(point, isOn: false) : "", point.IsSealed ? SealPath(point, isOn: true) : "",
        point.SpecialPointCategory == eSpecialPointCategory.Normal ? $"{SpecialFolder}Front.prefab" : "",
        point.SpecialPointCategory == eSpecialPointCategory.Normal ? $"{SpecialFolder}Back.prefab" : "",
        isPreview ? "" : TreasurePath(point, "App"), isPreview ? "" : TreasurePath(point, "Open"),
        isPreview ? "" : MoveCostPath, isPreview ? "" : ComingPath,
    }.Where(static path => path != "");

    public void PickUp(bool pickup)
    {
        if (IsPickUp == pickup) return;

        IsPickUp = pickup;
        if (pickup) InputPickup.Instance.Pickup(m_object);
        else InputPickup.Instance.Dropoff(m_object);
        Refresh();
    }

    /// <param name="cost">The price of the whole way.</param>
    public void ShowActiveMoveCost(int cost)
    {
        m_moveCost?.IsActive = true;
        m_moveCost?.Find<TextLabel>("Control/Number")?.Text = NumberTexts.Of(cost);
    }

    /// <summary>
    /// Changes the colour of the price. The player's points grow all the time, so it may become payable while the
    /// player looks.
    /// </summary>
    public void ShowWhetherPayable(bool isPayable) => m_moveCostPlate?.Color = isPayable ? Payable : TooDear;

    public void HideActiveMoveCost() => m_moveCost?.IsActive = false;

    /// <summary>Lets an arrow point at the circle until it is removed.</summary>
    public void CreateArrow(SceneObject? template)
    {
        if (template == null || m_arrow != null) return;

        m_arrow = template.Copy(m_object);
        m_arrow.Place.LocalPosition = ArrowOffset;
        m_arrow.IsActive = true;
    }

    public void DestroyArrow()
    {
        m_arrow?.Destroy();
        m_arrow = null;
    }

    internal void Update()
    {
        if (m_sealedOff != null && !Point.IsSealed && (m_sealedOff.IsActive || m_sealedOn!.IsActive)) Refresh();
        if (Point.IsAcquired && m_chest != null) UpdateOpening(m_chest);
        if (Point.IsHide == m_isHidden)
        {
            // It may have changed back before anybody could see that.
            m_changeStep = 0;
            return;
        }
        if (m_changeStep == 0)
        {
            m_changeStep = Clock.Step + HideSteps;
            m_views.Effects.PlayOnGround(ComingPath, Point.GetPosition());
        }
        if (Clock.Step < m_changeStep) return;

        m_changeStep = 0;
        m_isHidden = Point.IsHide;
        m_object.IsActive = !m_isHidden;
    }

    void Refresh()
    {
        m_on?.IsActive = IsPickUp;
        m_off?.IsActive = !IsPickUp;
        m_sealedOn?.IsActive = Point.IsSealed && IsPickUp;
        m_sealedOff?.IsActive = Point.IsSealed && !IsPickUp;
        m_special?.IsActive = !Point.IsSealed;
        m_touch?.Place.LocalPosition = new Vector3(Point.GetPosition(),
            SortLayer.GetDepth(SortLayer.Type.SummonPoint) + (IsPickUp ? LitTouchDepth : 0f));
    }

    SceneObject? Add(string path)
    {
        if (path == "" || m_views.Store.Find(path)?.Copy(m_object) is not { } look) return null;

        look.IsActive = false;
        return look;
    }

    GameTouchCollider CreateTouch()
    {
        var area = GameTouchCollider.Create<BoxCollider>(TouchName, m_views.Field);
        area.Get<BoxCollider>()!.Size = TouchSize * m_views.Battle.SizeRate;
        return area;
    }

    SceneObject AddSpecial()
    {
        var special = new SceneObject("SpecialPointObject", m_object);
        foreach (var (name, depth) in new[] { ("Front", -100f), ("Back", 0f) })
        {
            if (m_views.Store.Find($"{SpecialFolder}{name}.prefab")?.Copy(special) is not { } lights) continue;

            lights.Place.LocalPosition = new Vector3(0f, 0f, depth);
            lights.IsActive = true;
        }
        return special;
    }

    /// <summary>Shows how the chest opens and disappears.</summary>
    void UpdateOpening(MultiDrawObject chest)
    {
        if (m_isChestOpen && !chest.IsOver) return;

        chest.Object.Destroy();
        m_chest = m_isChestOpen ? null : CreateChest("Open", OpenTreasureDepth);
        m_isChestOpen = true;
        m_chest?.Play();
    }

    MultiDrawObject? CreateChest(string state, float depth)
    {
        string path = TreasurePath(Point, state);
        if (path == "" || m_views.Store.Copy(path, m_object) is not { } chest) return null;

        chest.Place.LocalPosition = new Vector3(0f, 0f, depth);
        return chest;
    }

    static string TreasurePath(SummonPoint point, string state)
    {
        int rarity = (int)point.TreasureRarity;
        if (rarity == 0) return "";

        return $"Battle/Btl_TreasureBox/Btl_TreasureBox_{rarity}/Btl_TreasureBox_{state}_{rarity}.prefab";
    }

    /// <summary>The path of the circle's picture. Empty for points that units only pass.</summary>
    static string LookPath(SummonPoint point, bool isOn) =>
        point.SummonPointType.CanSummon()
            ? $"{Folder}Set{point.SummonPointType}_{point.AttributeIds.FirstOrDefault():D2}_{(isOn ? 1 : 0)}.prefab"
            : "";

    static string SealPath(SummonPoint point, bool isOn) =>
        point.SummonPointType.CanSummon()
            ? $"{Folder}PointSealed_Set{point.SummonPointType}_{(isOn ? 1 : 0)}.prefab"
            : "";
}
