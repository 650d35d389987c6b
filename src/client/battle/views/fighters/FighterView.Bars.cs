namespace kvo.client.battle;

/// <summary>
/// The gauges of a fighter: life, skill, and for some enemies how far they are from being knocked down.
/// </summary>
sealed partial class FighterView
{
    const float BarDepth = -300f;
    const string BarFolder = "Battle/Btl_LifeBar/Btl_LifeBar_";

    /// <summary>The part of the remaining way that gauges move in each frame to get out of each other's way.</summary>
    const float RowPace = 0.2f;

    /// <summary>The height of a unit's face above its feet.</summary>
    const float FaceHeight = 0.7f;

    /// <summary>Holds all gauges of the fighter, which move together.</summary>
    SceneObject m_bars = null!;
    Vector2 m_barsMoved;
    BarView m_lifeBar = null!;
    BarView? m_skillBar;
    BarView? m_downBar;

    public static IEnumerable<string> BarPaths => new[] { "Player", "Enemy", "Token", "Down", "Skill" }.Select(BarPath);

    public bool HasLifeBar => m_lifeBar.IsShown;

    /// <summary>Where the gauges are when nothing is in their way, in field units.</summary>
    public Vector2 BarPlace => Place + Floating;

    /// <summary>The middle of the fighter's face, in field units.</summary>
    public Vector2 FacePlace => Place + Floating + new Vector2(0f, FaceHeight * m_views.Battle.SizeRate);

    /// <summary>Moves the gauges smoothly.</summary>
    /// <param name="way">How far, in field units.</param>
    public void MoveBars(Vector2 way)
    {
        if (m_barsMoved == way) return;

        m_barsMoved = Vector2.Distance(way, m_barsMoved) < 0.005f ? way : Vector2.Lerp(m_barsMoved, way, RowPace);
        m_bars.Place.LocalPosition = new Vector3(m_barsMoved / m_views.Battle.SizeRate, 0f);
    }

    /// <summary>Shows the gauges of a token among those of the fighter that it clings to.</summary>
    public void PutBarsOn(FighterView carrier)
    {
        var way = carrier.BarPlace + carrier.m_barsMoved - BarPlace;
        m_bars.Place.LocalPosition = new Vector3(way / m_views.Battle.SizeRate, 0f);
    }

    static string BarPath(string kind) => $"{BarFolder}{kind}.prefab";

    void CreateBars()
    {
        m_bars = new SceneObject("Bars", m_floating);
        m_lifeBar = CreateBar(IsCarried ? "Token" : IsEnemy ? "Enemy" : "Player");
        if (!IsEnemy) m_skillBar = CreateBar("Skill");
    }

    BarView CreateBar(string kind) => new(m_views.Store.Find(BarPath(kind)), m_bars, BarDepth);

    void BeginBars()
    {
        float scale = 1f / m_views.Battle.SizeRate;
        m_lifeBar.Begin(isAlwaysShown: Fighter is Player or BossEnemy, scale);
        m_lifeBar.SetAttribute(Fighter.Data.Attribute);
        m_skillBar?.Begin(
            isAlwaysShown: Fighter is Player { Skill: not null } or Player { SpecialSkill: not null }, scale);
        // Only some fighters have this gauge, and they get it after they have come.
        m_downBar?.Begin(isAlwaysShown: true, scale);
        m_downBar?.Hide();
        m_barsMoved = Vector2.Zero;
        m_bars.Place.LocalPosition = Vector3.Zero;
    }

    void UpdateBars()
    {
        if (m_views.IsFightOver || !IsHere)
        {
            m_lifeBar.Hide();
            m_skillBar?.Hide();
            m_downBar?.Hide();
            return;
        }
        m_lifeBar.Show(Fighter.Life, Fighter.MaxLife);
        if (Fighter is Player unit && m_skillBar is { } skillBar && m_readySteps != 1) UpdateSkillBar(unit, skillBar);
        if (Fighter.DownData is not { } down)
        {
            m_downBar?.Hide();
            return;
        }

        if (m_downBar == null)
        {
            m_downBar = CreateBar("Down");
            m_downBar.Begin(isAlwaysShown: true, 1f / m_views.Battle.SizeRate);
        }
        m_downBar.Show(down.DownPoint.Point, down.DownPoint.MaxPoint);
    }

    /// <summary>
    /// The gauge fills while the skill recharges, flickers while it is ready, and empties while it works.
    /// </summary>
    static void UpdateSkillBar(Player unit, BarView bar)
    {
        bool isSpecial = unit.IsSpecialSkillShown;
        if ((isSpecial ? unit.SpecialSkill : unit.Skill) is not { } skill) return;

        bar.ChangeMainBar(isSpecial, isFlickering: skill is { IsActivated: false, IsAvailable: true });
        if (!skill.IsActivated) bar.Show((int)(skill.GetCoolTime() - skill.GetWaitTime()), (int)skill.GetCoolTime());
        else if (skill.IsPermanent) bar.Show(1, 1);
        else bar.Show(skill.GetDurationCount(), (int)skill.GetDurationTime());
    }
}
