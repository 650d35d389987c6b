using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// How a battle looks: the field, everybody on it, and what flies, burns and rises from them. It reads what the rules
/// know and writes nothing back, so a battle ends the same whether or not somebody watches.
/// </summary>
/// <remarks>
/// The scene makes it before <see cref="GameSystem.Begin"/>, waits after that for <see cref="Load"/>, and calls
/// <see cref="Update"/> once a frame, after the steps. What the rules tell their stage and what only has to be seen or
/// heard (BattleViews.Stage.cs), the scene's stage hands on.
/// </remarks>
public sealed partial class BattleViews
{
    MapView? m_map;
    readonly SpecialActionViews m_specialActions;
    readonly MissileViews m_missiles;
    readonly DamageFieldViews m_damageFields;
    readonly OmenViews m_omens;
    readonly WeatherView m_weather;
    readonly CoreDamageView m_coreDamage;
    List<PointView> m_points = [];

    /// <param name="field">Everything is drawn below it; its place is the middle of the map.</param>
    public BattleViews(GameSystem battle, SceneObject field)
    {
        (Battle, Field) = (battle, field);
        Effects = new(this);
        Texts = new(this);
        Fighters = new(this);
        m_specialActions = new(this);
        m_missiles = new(this);
        m_damageFields = new(this);
        m_omens = new(this);
        m_weather = new(this);
        m_coreDamage = new(this);
        Jolts = new(field);
    }

    public GameSystem Battle { get; }
    public SceneObject Field { get; }

    /// <summary>The circles on which units can stand.</summary>
    public IReadOnlyList<PointView> Points => m_points;

    internal GeneralGameObjectFactory Store { get; } = new();
    internal FighterViews Fighters { get; }
    internal ParticleResourceLoader Effects { get; }
    internal FlyTexts Texts { get; }
    internal JoltView Jolts { get; }

    /// <summary>It is won or lost: nobody moves anybody any more.</summary>
    internal bool IsFightOver => Battle.Loop.Phase > eGamePhase.Main;

    /// <summary>The player's people cheer. What comes after a victory doesn't end that.</summary>
    internal bool IsWon { get; private set; }

    /// <summary>Fetches the pictures of everybody and everything that the battle can bring.</summary>
    public IEnumerator Load(BattleCast cast)
    {
        var deploys = Battle.Setup.Stage.Entries.Entries.SelectMany(static entry => entry.Deploy.Deployments).ToList();
        yield return Store.PreLoadIfTheyExist(WeatherView.Paths);
        yield return Store.PreLoad(
        [
            .. PathsOfField(isPreview: false),
            .. cast.Characters.Select(FighterViews.FigurePathOf), .. FighterView.BarPaths, .. FighterView.SignPaths,
            .. m_missiles.PathsOf(cast.Characters, deploys.Exists(static deploy => deploy.BossFlag)),
            .. Effects.CommonPaths, .. cast.EffectPaths, .. FlyTexts.CommonPaths, SummonEffectPath, CoreDamageView.Path,
            .. OmenViews.PathsOf(deploys.Select(static deploy => deploy.OmenType)),
        ]);
        ShowField(isPreview: false);
    }

    /// <summary>Only the map with its circles, for whoever wants to see where a battle takes place.</summary>
    public IEnumerator LoadPreview()
    {
        yield return Store.PreLoad(PathsOfField(isPreview: true));
        // Whoever wanted to see it may have left.
        if (!Life.IsAlive(Field)) yield break;

        ShowField(isPreview: true);
        m_map!.Update();
    }

    IEnumerable<string> PathsOfField(bool isPreview) =>
    [
        .. MapView.PathsOf(Battle.Setup.Stage),
        .. Battle.SummonPointManager.Points.SelectMany(point => PointView.PathsOf(point, isPreview)),
    ];

    void ShowField(bool isPreview)
    {
        m_map = new(this);
        var canvas = CreateCanvas("SummonPoint", SortLayer.Type.SummonPoint);
        m_points = [.. Battle.SummonPointManager.Points.Select(point => new PointView(this, canvas, point, isPreview))];
    }

    /// <summary>Brings the picture to where the battle is now.</summary>
    // Hot: every frame.
    public void Update()
    {
        IsWon |= Battle.Loop.Phase == eGamePhase.Victory;
        m_map?.Update();
        foreach (var point in m_points) point.Update();
        m_specialActions.Update();
        Fighters.Update();
        m_missiles.Update();
        m_damageFields.Update();
        Effects.Update();
        Texts.Update();
        m_omens.Update();
        m_weather.Update();
        m_coreDamage.Update();
        Jolts.Update();
    }

    /// <summary>The lights that the player guards flicker: the fight begins.</summary>
    public void FlashCores() => m_map?.FlashCores();

    /// <summary>Who stands there from the beginning, though the player hasn't called him, has just arrived.</summary>
    public void WelcomeGuests()
    {
        foreach (var unit in Battle.PlayerManager.GetBattleObjects())
            if (unit.IsNPC) Effects.PlayOnGround(PointView.ComingPath, unit.GetPosition());
    }

    public PointView? FindPoint(SummonPoint point) => m_points.Find(view => view.Point == point);

    /// <summary>Marks everybody in a reach that the player looks at, and nobody else; null marks nobody.</summary>
    /// <param name="owner">It is his reach: he isn't marked.</param>
    public void PointAt(RangeData? range, BattleObject? owner = null)
    {
        foreach (var fighter in Fighters.All)
        {
            var one = fighter.One;
            fighter.IsPointedAt = range != null && one != owner && one.IsActiveCollider &&
                range.InRange(one.GetPosition(), one.ReceiveRange);
        }
    }

    /// <summary>Marks everybody who can be aimed at and is meant.</summary>
    public void PointAtWhere(Predicate<BattleObject> isMeant)
    {
        foreach (var fighter in Fighters.All)
            fighter.IsPointedAt = fighter.One.IsActiveCollider && isMeant(fighter.One);
    }

    internal SceneObject CreateCanvas(string name, SortLayer.Type layer)
    {
        var canvas = new SceneObject(name, Field);
        SortLayer.SetDepth(canvas, layer);
        return canvas;
    }

    internal bool IsNoticed(BattleObject one) => m_specialActions.IsNoticed(one);

    /// <summary>Whether the camera sees a place of the field, or nearly.</summary>
    internal static bool IsInView(Vector2 place, float margin)
    {
        var view = Camera.MainView;
        return place.X > view.X - margin && place.X < view.Right + margin &&
            place.Y > view.Y - margin && place.Y < view.Top + margin;
    }
}
