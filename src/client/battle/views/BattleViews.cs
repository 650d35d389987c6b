using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Draws a battle: the field, all fighters, missiles, effects and texts. It reads the rules' state and writes
/// nothing back, so a battle ends the same whether or not somebody watches.
/// </summary>
/// <remarks>
/// The scene creates it before <see cref="GameSystem.Begin"/>, then waits for <see cref="Load"/>, and calls <see
/// cref="Update"/> once a frame, after the steps.
/// </remarks>
public sealed class BattleViews
{
    readonly SoundRests m_soundRests = new();
    MapView? m_map;
    readonly SpecialActionViews m_specialActions;
    readonly MissileViews m_missiles;
    readonly DamageFieldViews m_damageFields;
    readonly WeatherView m_weather;
    readonly CoreDamageView m_coreDamage;
    List<PointView> m_points = [];

    /// <param name="field">The parent of everything that is drawn; it lies in the middle of the map.</param>
    public BattleViews(GameSystem battle, SceneObject field)
    {
        (Battle, Field) = (battle, field);
        Effects = new(this);
        Texts = new(this);
        Fighters = new(this);
        m_specialActions = new(this);
        m_missiles = new(this);
        m_damageFields = new(this);
        Omens = new(this);
        m_weather = new(this);
        m_coreDamage = new(this);
        Jolts = new(field);
    }

    public GameSystem Battle { get; }
    public SceneObject Field { get; }

    /// <summary>The circles on which units can stand.</summary>
    public IReadOnlyList<PointView> Points => m_points;

    /// <summary>Whether the pictures of everything that may appear are there.</summary>
    internal bool IsLoaded => m_map != null;

    internal GeneralGameObjectFactory Store { get; } = new();
    internal FighterViews Fighters { get; }
    internal ParticleResourceLoader Effects { get; }
    internal FlyTexts Texts { get; }
    internal OmenViews Omens { get; }
    internal JoltView Jolts { get; }

    /// <summary>Whether the battle is won or lost. Then the rules don't move any fighter.</summary>
    internal bool IsFightOver => Battle.Loop.Phase > eGamePhase.Main;

    /// <summary>Whether the player has won, so that the units cheer.</summary>
    internal bool IsWon => Battle.Loop.Phase == eGamePhase.Victory;

    /// <summary>Loads the pictures of all fighters and things that may appear in the battle.</summary>
    public IEnumerator Load(BattleCast cast)
    {
        var deploys = Battle.Setup.Stage.Entries.Entries.SelectMany(static entry => entry.Deploy.Deployments).ToList();
        yield return Store.PreLoadIfTheyExist(m_weather.Paths);
        yield return Store.PreLoad(
        [
            .. PathsOfField(isPreview: false),
            .. cast.Characters.Select(FighterViews.FigurePathOf), .. FighterView.BarPaths, .. FighterView.SignPaths,
            .. MissileViews.PathsOf(cast.Characters),
            .. Effects.CommonPaths, .. cast.Paths, .. FlyTexts.CommonPaths, CoreDamageView.Path,
            .. OmenViews.PathsOf(deploys.Select(static deploy => deploy.OmenType)), .. RangeView.Paths,
        ]);
        ShowField(isPreview: false);
    }

    /// <summary>Loads only the map with its circles, for a preview of the battlefield.</summary>
    public IEnumerator LoadPreview()
    {
        yield return Store.PreLoad(PathsOfField(isPreview: true));
        // The preview may have been closed meanwhile.
        if (Life.IsAlive(Field)) ShowField(isPreview: true);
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

    /// <summary>Called after each step of the battle, for things that may be over before the next frame.</summary>
    public void FollowStep()
    {
        Fighters.FollowStep();
        m_missiles.AddNew();
    }

    /// <summary>Shows the present state of the battle.</summary>
    // Hot: every frame.
    public void Update()
    {
        m_map?.Update();
        foreach (var point in m_points) point.Update();
        m_specialActions.Update();
        Fighters.Update();
        m_missiles.Update();
        m_damageFields.Update();
        Effects.Update();
        Texts.Update();
        Omens.Update();
        m_weather.Update();
        m_coreDamage.Update();
        Jolts.Update();
    }

    /// <summary>Lets the lamps flicker when the fight begins.</summary>
    public void FlashCores() => m_map?.FlashCores();

    /// <summary>
    /// Plays the effect of an arrival for those who stand on the field from the beginning without having been sent.
    /// </summary>
    public void WelcomeGuests()
    {
        foreach (var unit in Battle.PlayerManager.GetBattleObjects())
            if (unit.IsNPC) Effects.PlayOnGround(PointView.ComingPath, unit.GetPosition());
    }

    /// <summary>The unit, enemy or circle that reports touches under this name; null for the ground.</summary>
    public object? FindTouched(string name) => Fighters.All.Find(view => view.TouchName == name)?.Fighter
        ?? (object?)m_points.Find(view => view.TouchName == name)?.Point;

    public PointView? FindPoint(SummonPoint point) => m_points.Find(view => view.Point == point);

    /// <summary>
    /// Marks the fighters within a reach that the player looks at, and no others; null removes all marks.
    /// </summary>
    /// <param name="owner">The one whose reach it is; never marked.</param>
    public void PointAt(RangeData? range, BattleObject? owner = null)
    {
        foreach (var view in Fighters.All)
        {
            var fighter = view.Fighter;
            view.IsPointedAt = range != null && fighter != owner && fighter.IsActiveCollider
                && range.InRange(fighter.GetPosition(), fighter.ReceiveRange);
        }
    }

    /// <summary>Marks all fighters that can be a target and fulfil the condition.</summary>
    public void PointAtWhere(Predicate<BattleObject> isMeant)
    {
        foreach (var view in Fighters.All)
            view.IsPointedAt = view.Fighter.IsActiveCollider && isMeant(view.Fighter);
    }

    /// <param name="restFrames">How long the same sound must have rested, if that is longer than usual.</param>
    public void Sound(int soundId, int restFrames = 0)
    {
        if (m_soundRests.TryEnd(soundId, restFrames)) SoundManager.Instance.PlaySe(soundId);
    }

    internal SceneObject CreateCanvas(string name, SortLayer.Type layer)
    {
        var canvas = new SceneObject(name, Field);
        SortLayer.SetDepth(canvas, layer);
        return canvas;
    }

    internal bool IsNoticed(BattleObject fighter) => m_specialActions.IsNoticed(fighter);

    /// <summary>Whether the camera sees a place of the field, or nearly does.</summary>
    internal static bool IsInView(Vector2 place, float margin)
    {
        var view = Camera.MainView;
        return place.X > view.X - margin && place.X < view.Right + margin
            && place.Y > view.Y - margin && place.Y < view.Top + margin;
    }
}
