using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>What the player can touch on the field: units, enemies, circles, and the ground behind them.</summary>
public sealed class FieldTouches
{
    const string Ground = "BackGroundCollider";
    const float FighterRadius = 0.5f;
    static readonly Vector2 PointSize = new(0.94f, 0.6f);

    /// <summary>Enemies lie a little behind the units that hold them up.</summary>
    const float EnemyDepth = 10f;

    readonly GameSystem m_battle;
    readonly SceneObject m_field;
    readonly Dictionary<string, object> m_things = [];
    readonly Dictionary<BattleObject, GameTouchCollider> m_fighters = [];
    readonly HashSet<BattleObject> m_present = [];
    readonly List<BattleObject> m_gone = [];

    public FieldTouches(GameSystem battle, SceneObject field)
    {
        m_battle = battle;
        m_field = field;
        AddGround();
        foreach (var point in battle.SummonPointManager.Points) AddPoint(point);
    }

    /// <summary>The unit, enemy or circle of that name; null for the ground and for whoever has left.</summary>
    public object? Find(string name) => m_things.GetValueOrDefault(name);

    public static bool IsGround(string name) => name == Ground;

    // Hot: every frame.
    public void Update()
    {
        m_present.Clear();
        Follow(m_battle.PlayerManager.GetBattleObjects(), 0f);
        Follow(m_battle.EnemyManager.GetBattleObjects(), EnemyDepth);
        foreach (var (one, _) in m_fighters)
            if (!m_present.Contains(one)) m_gone.Add(one);
        foreach (var one in m_gone) Remove(one);
        m_gone.Clear();
    }

    void Follow<T>(List<T> fighters, float depth) where T : BattleObject
    {
        foreach (var one in fighters)
        {
            m_present.Add(one);
            if (!m_fighters.TryGetValue(one, out var area)) m_fighters[one] = area = Add(one);

            var offset = one.Data is EnemyData enemy ? enemy.UiOffset : Vector2.Zero;
            var place = one.GetPosition();
            area.Place.LocalPosition = new Vector3(
                place + one.FloatingPosition + offset,
                SortLayer.GetDepth(SortLayer.Type.Character) + place.Y * Global.DepthY + depth);
        }
    }

    GameTouchCollider Add(BattleObject one)
    {
        string name = $"{one.GetType().Name}_{one.AppIndex}";
        var area = GameTouchCollider.Create<CircleCollider>(name, m_field);
        area.Get<CircleCollider>()!.Radius = FighterRadius;
        if (one is Player) area.EnableLongClick();
        m_things[name] = one;
        return area;
    }

    void Remove(BattleObject one)
    {
        m_things.Remove(m_fighters[one].Name);
        m_fighters[one].Object.Destroy();
        m_fighters.Remove(one);
    }

    void AddPoint(SummonPoint point)
    {
        string name = $"SummonPoint_{point.Id}";
        var area = GameTouchCollider.Create<BoxCollider>(name, m_field);
        area.Get<BoxCollider>()!.Size = PointSize;
        area.Place.LocalPosition = new Vector3(point.GetPosition(), SortLayer.GetDepth(SortLayer.Type.SummonPoint));
        m_things[name] = point;
    }

    void AddGround()
    {
        var area = GameTouchCollider.Create<BoxCollider>(Ground, m_field);
        area.Get<BoxCollider>()!.Size = m_battle.MapManager.GetMapSize() / 100f;
        area.Place.LocalPosition = new Vector3(0f, 0f, SortLayer.GetDepth(SortLayer.Type.BackGround));
    }
}
