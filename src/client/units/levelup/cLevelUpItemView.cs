namespace kvo.client.units;

/// <summary>A kind of item that gives experience: how many the player has, and how many will be used.</summary>
public sealed class cLevelUpItemView : Component
{
    [Template] SceneObject m_useNumRoot = null!;
    [Template] TextLabel m_useNumText = null!;
    [Template] TextLabel m_possNumText = null!;
    [Template] cIconBase cIcon = null!;
    [Template] Button m_addButton = null!;
    [Template] Button m_removeButton = null!;
    [Template] Button m_maxButton = null!;

    /// <summary>The effect above the items when they are used.</summary>
    [Template] TimelinePlayer m_use = null!;

    public UnitCommonDataManager.MaterialData MaterialData { get; private set; } = null!;
    public long PossNum { get; private set; }
    public bool HasPossItem => PossNum > 0;
    public long ExpOfOne => UnitCommonDataManager.Instance.GetReinforceExp([new(MaterialData.Item, 1)]);

    public Action UseNumChangeEvent { get; set; } = static () => { };

    /// <summary>Whether one more item would still help.</summary>
    public Func<bool> CanItemUseFunc { get; set; } = static () => false;

    /// <summary>The experience that is missing to the highest level.</summary>
    public Func<long> OnMaxExpFunc { get; set; } = static () => 0;

    public long UseNum
    {
        get => MaterialData.Num;
        set
        {
            MaterialData.Num = value;
            cTextUtl.SetText(m_useNumText, value);
            m_useNumRoot.IsActive = m_removeButton.Interactable = value > 0;
            if (value >= PossNum) ShowWhetherMoreHelps(isHighest: false);
        }
    }

    public void Setup(UnitCommonDataManager.MaterialData material, long possNum, PlayerData playerData)
    {
        (MaterialData, PossNum) = (material, possNum);
        UseNum = material.Num;
        cIcon.Setup(material.Item);
        cTextUtl.SetText(m_possNumText, possNum);
        bool canUse = HasPossItem && !playerData.IsLevelMax;
        cIcon.SetColorEffectiveness(canUse);
        ShowWhetherMoreHelps(playerData.IsLevelMax);
    }

    /// <param name="isHighest">Whether the unit needs no more experience.</param>
    public void ShowWhetherMoreHelps(bool isHighest)
    {
        eMessage? reason = !HasPossItem ? eMessage.ITEM_NONE : isHighest ? eMessage.MAXIMUM_SKILL_LEVEL
            : UseNum >= PossNum ? eMessage.ITEM_ALL_CHOSEN : null;
        foreach (var button in (Button[])[m_addButton, m_maxButton]) button.AllowUnless(reason);
    }

    /// <param name="value">Negative to use fewer.</param>
    public void OnAddUseNum(int value)
    {
        long next = UseNum + value;
        if (!HasPossItem || next > PossNum || next < 0 || value >= 0 && !CanItemUseFunc()) return;

        UseNum = next;
        UseNumChangeEvent();
    }

    /// <summary>Chooses as many items as the highest level needs, but at least one.</summary>
    public void OnMaxUse()
    {
        if (!HasPossItem || !CanItemUseFunc()) return;

        long step = Math.Max(1, (long)MathF.Ceiling(OnMaxExpFunc() / (float)ExpOfOne));
        UseNum = Math.Min(PossNum, UseNum + step);
        UseNumChangeEvent();
    }

    public void ShowUse()
    {
        if (UseNum > 0) m_use.Play();
    }
}
