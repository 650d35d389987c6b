namespace kvo.client.units;

/// <summary>The values of a unit, and beside them the new ones where they would change.</summary>
public sealed class cUnitLevelUpParamsView : cUnitParamView
{
    [Template] Change m_levelChange = null!;
    [Template] Change m_hpChange = null!;
    [Template] Change m_atkChange = null!;
    [Template] Change m_defChange = null!;
    [Template] Change m_resistChange = null!;
    [Template] Slider m_expAfterBar = null!;
    [Template] TextLabel m_nextLevelAfter = null!;

    /// <summary>Shown in place of the missing experience at the highest level.</summary>
    [Template] SceneObject m_maxLevelAfterText = null!;

    /// <summary>A new value with the arrow that points to it.</summary>
    public sealed class Change
    {
        public SceneObject Root = null!;
        public TextLabel After = null!;

        public void Show(long before, long after)
        {
            Root.IsActive = before != after;
            cTextUtl.SetText(After, after);
        }
    }

    public void Setup(int unitInvId, PlayerData comparisonData, int orderInLayer)
    {
        Setup(unitInvId, orderInLayer);
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(unitInvId) is { } present) Setup(present, comparisonData);
    }

    public void Setup(PlayerData before, PlayerData after)
    {
        m_levelChange.Show(before.Level, after.Level);
        m_hpChange.Show(before.Life, after.Life);
        m_atkChange.Show(before.Power, after.Power);
        m_defChange.Show(before.Defense, after.Defense);
        m_resistChange.Show(before.MagicDefense, after.MagicDefense);
        m_expAfterBar.Value = after.GetNowExpRate() / 100f;
        cTextUtl.SetText(m_nextLevelAfter, after.NextLevelExp);
        m_nextLevelAfter.Object.Parent!.IsActive = !after.IsLevelMax;
        m_maxLevelAfterText.IsActive = after.IsLevelMax;
    }
}
