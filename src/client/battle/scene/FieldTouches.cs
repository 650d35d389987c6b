using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// Everything that the player can touch on the field: units, enemies, circles, and the ground behind them.
/// </summary>
public sealed class FieldTouches
{
    const string Ground = "BackGroundCollider";
    const float FighterRadius = 0.5f;
    static readonly Vector2 PointSize = new(0.94f, 0.6f);

    /// <summary>The middle of a unit's touch area, from its feet. Enemies have their own values.</summary>
    static readonly Vector2 MiddleOfUnit = new(0f, 0.4f);

    /// <summary>
    /// The sign above a unit whose skill is ready. It is no larger than its picture, as another unit may stand behind.
    /// </summary>
    const float SignRadius = 0.16f;

    /// <summary>How far enemies lie behind the units that block them, so that a tap hits the unit.</summary>
    const float EnemyDepth = 10f;

    /// <summary>While the player chooses a circle, the lit ones lie in front of all fighters.</summary>
    const float LitDepth = -200f;

    readonly GameSystem m_battle;
    readonly BattleViews m_views;
    readonly SceneObject m_field;
    readonly List<(PointView View, GameTouchCollider Area)> m_points = [];
    readonly Dictionary<string, object> m_things = [];
    readonly Dictionary<BattleObject, (GameTouchCollider Area, SceneObject Sign)> m_fighters = [];
    readonly HashSet<BattleObject> m_present = [];
    readonly List<BattleObject> m_gone = [];

    public FieldTouches(BattleViews views)
    {
        (m_battle, m_views, m_field) = (views.Battle, views, views.Field);
        AddGround();
        foreach (var point in m_battle.SummonPointManager.Points) AddPoint(views.FindPoint(point)!);
    }

    /// <summary>The unit, enemy or circle whose area has that name; null for the ground.</summary>
    public object? Find(string name) => m_things.GetValueOrDefault(name);

    // Hot: every frame.
    public void Update()
    {
        foreach (var (view, area) in m_points) Place(area, view);

        m_present.Clear();
        Follow(m_battle.PlayerManager.GetBattleObjects(), 0f);
        Follow(m_battle.EnemyManager.GetBattleObjects(), EnemyDepth);
        foreach (var (fighter, _) in m_fighters)
            if (!m_present.Contains(fighter)) m_gone.Add(fighter);
        foreach (var fighter in m_gone) Remove(fighter);
        m_gone.Clear();
    }

    void Follow<T>(List<T> fighters, float depth) where T : BattleObject
    {
        foreach (var fighter in fighters)
        {
            m_present.Add(fighter);
            if (!m_fighters.TryGetValue(fighter, out var touch)) m_fighters[fighter] = touch = Add(fighter);

            var middle = fighter.Data is EnemyData enemy ? enemy.UiOffset : MiddleOfUnit;
            var place = fighter.GetPosition();
            touch.Area.Place.LocalPosition = new Vector3(
                place + fighter.FloatingPosition + middle,
                SortLayer.GetDepth(SortLayer.Type.Character) + place.Y * Global.DepthY + depth);
            PlaceSign(touch.Sign, m_views.Fighters.Find(fighter)?.SkillSignPlace);
        }
    }

    /// <summary>The sign above a unit lies in front of its neighbours, but never hides a lit circle.</summary>
    static void PlaceSign(SceneObject sign, Vector2? place)
    {
        sign.IsActive = place != null;
        if (place is { } middle)
            sign.Place.LocalPosition = new Vector3(middle, SortLayer.GetDepth(SortLayer.Type.FieldToken))
                - sign.Parent!.Place.LocalPosition;
    }

    /// <summary>The sign belongs to the fighter's area, so a touch on it counts as one on the fighter.</summary>
    (GameTouchCollider Area, SceneObject Sign) Add(BattleObject fighter)
    {
        string name = $"{fighter.GetType().Name}_{fighter.AppIndex}";
        var area = GameTouchCollider.Create<CircleCollider>(name, m_field);
        area.Get<CircleCollider>()!.Radius = FighterRadius;
        if (fighter is Player) area.EnableLongClick();
        m_things[name] = fighter;
        var sign = new SceneObject("Sign", area.Object);
        sign.Add<CircleCollider>().Radius = SignRadius;
        return (area, sign);
    }

    void Remove(BattleObject fighter)
    {
        m_fighters.Remove(fighter, out var touch);
        m_things.Remove(touch.Area.Name);
        touch.Area.Object.Destroy();
    }

    void AddPoint(PointView view)
    {
        string name = $"SummonPoint_{view.Point.Id}";
        var area = GameTouchCollider.Create<BoxCollider>(name, m_field);
        area.Get<BoxCollider>()!.Size = PointSize;
        m_points.Add((view, area));
        m_things[name] = view.Point;
    }

    static void Place(GameTouchCollider area, PointView view) => area.Place.LocalPosition = new Vector3(
        view.Point.GetPosition(), SortLayer.GetDepth(SortLayer.Type.SummonPoint) + (view.IsPickUp ? LitDepth : 0f));

    void AddGround()
    {
        var area = GameTouchCollider.Create<BoxCollider>(Ground, m_field);
        area.Get<BoxCollider>()!.Size = m_battle.MapManager.GetMapSize() / 100f;
        area.Place.LocalPosition = new Vector3(0f, 0f, SortLayer.GetDepth(SortLayer.Type.BackGround));
    }
}
