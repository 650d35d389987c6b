namespace kvo.client.battle;

/// <summary>His gauges: life, skill, and for some how far they are from falling over.</summary>
sealed partial class FighterView
{
    const float BarDepth = -300f;
    const string BarFolder = "Battle/Btl_LifeBar/Btl_LifeBar_";

    BarView m_lifeBar = null!;
    BarView? m_skillBar;
    BarView? m_downBar;

    public static IEnumerable<string> BarPaths => new[] { "Player", "Enemy", "Token", "Down", "Skill" }.Select(BarPath);

    static string BarPath(string kind) => $"{BarFolder}{kind}.prefab";

    void CreateBars()
    {
        m_lifeBar = CreateBar(IsFoe ? "Enemy" : "Player");
        if (!IsFoe) m_skillBar = CreateBar("Skill");
    }

    BarView CreateBar(string kind) => new(m_views.Store.Find(BarPath(kind)), m_floating, BarDepth);

    void BeginBars()
    {
        float scale = 1f / m_views.Battle.SizeRate;
        m_lifeBar.Begin(isAlwaysShown: One is Player or BossEnemy, scale);
        m_lifeBar.SetAttribute(One.Data.Attribute);
        m_skillBar?.Begin(isAlwaysShown: One is Player { Skill: not null } or Player { SpecialSkill: not null }, scale);
        m_downBar?.Hide();
    }

    void UpdateBars()
    {
        if (One.IsDead || One.InGameObjectData.Leaving != null || One is Character { IsOffField: true })
        {
            m_lifeBar.Hide();
            m_skillBar?.Hide();
            m_downBar?.Hide();
            return;
        }
        m_lifeBar.Show(One.Life, One.MaxLife);
        if (One is Player unit && m_skillBar is { } skillBar) UpdateSkillBar(unit, skillBar);
        if (One.DownData is not { } down) return;

        if (m_downBar == null)
        {
            m_downBar = CreateBar("Down");
            m_downBar.Begin(isAlwaysShown: true, 1f / m_views.Battle.SizeRate);
        }
        m_downBar.Show(down.DownPoint.Point, down.DownPoint.MaxPoint);
    }

    /// <summary>It fills while the skill rests, flickers while it waits, and empties while it works.</summary>
    static void UpdateSkillBar(Player unit, BarView bar)
    {
        bool isSpecial = IsSpecialShown(unit);
        if ((isSpecial ? unit.SpecialSkill : unit.Skill) is not { } skill) return;

        bar.ChangeMainBar(isSpecial, isFlickering: skill is { IsActivated: false, IsAvailable: true });
        if (!skill.IsActivated) bar.Show((int)(skill.GetCoolTime() - skill.GetWaitTime()), (int)skill.GetCoolTime());
        else if (skill.IsPermanent) bar.Show(1, 1);
        else bar.Show(skill.GetDurationCount(), (int)skill.GetDurationTime());
    }

    /// <summary>Of two skills the one that goes on at the moment.</summary>
    static bool IsSpecialShown(Player unit) =>
        unit.SpecialSkill is { } special && (special.IsActivated || unit.Skill is not { IsAvailable: false });
}
