/*
 * Shows one unit in full: its figure, descriptions, level and battle values. Setup(int) gets the
 * unit through TakeUnit, which also shows or hides the view, and passes it to the other Setup.
 * That one starts with the figure, fills the labels without waiting for it, and returns the
 * figure's routine to the caller. Labels, images and the holder of the figure are optional, so the
 * same code serves templates with different parts.
 */
namespace kvo.client.player;

/// <summary>An overview of a unit with its figure. Each template has the parts that its screen needs.</summary>
public class cUnitParamView : Component
{
    /// <summary>Holds the figure. Its timeline and its fade are applied to each new figure.</summary>
    [Template] SceneObject? m_unitView = null;
    [Template] ImageView? m_rarity = null;
    [Template] ImageView? m_summonType = null;
    [Template] TextLabel? m_unitName = null;
    [Template] TextLabel? m_unitDesc = null;
    [Template] TextLabel? m_className = null;
    [Template] TextLabel? m_classDesc = null;
    /// <summary>
    /// Shows the unit's Nickname, which is also what stands apart from the name when
    /// IsSeparateNameAndRace is set.
    /// </summary>
    [Template] TextLabel? m_tribeName = null;
    [Template] TextLabel? m_atkType = null;
    [Template] ImageView? m_attrIcon = null;
    [Template] Slider? m_expBar = null;
    [Template] TextLabel? m_nextLevel = null;
    /// <summary>
    /// Shown only at the highest level, when m_nextLevel is hidden.
    /// </summary>
    [Template] TextLabel? m_maxLevelBeforeText = null;
    [Template] TextLabel? m_nextLevelTitle = null;
    [Template] TextLabel? m_level = null;
    [Template] TextLabel? m_evolRank = null;
    [Template] TextLabel? m_blockNum = null;
    [Template] TextLabel? m_range = null;
    /// <summary>
    /// Shows MagicDefense.
    /// </summary>
    [Template] TextLabel? m_regist = null;
    [Template] TextLabel? m_hp = null;
    [Template] TextLabel? m_atk = null;
    [Template] TextLabel? m_def = null;
    /// <summary>
    /// Shows AttackSpeed, while m_rigidity below shows AttackInterval.
    /// </summary>
    [Template] TextLabel? m_agility = null;
    [Template] TextLabel? m_rigidity = null;
    [Template] TextLabel? m_targetNum = null;
    [Template] TextLabel? m_cost = null;

    /// <summary>The label for the time until a token disappears.</summary>
    [Template] TextLabel? m_activeTime = null;

    /// <summary>The canvas in front of the figure.</summary>
    [Template] Canvas? uiCanvas = null;

    /// <summary>Whether the label shows only the name. The nickname stands elsewhere then.</summary>
    [Template] bool IsSeparateNameAndRace;

    /// <summary>Holds the objects "Icon1", "Icon2" … for the kinds of classes.</summary>
    [Template] SceneObject? m_ClassIconRoot = null;

    /// <param name="unitIndex">The number of the player's unit; -1 hides the view.</param>
    public void Setup(int unitIndex, int orderInLayer) => Setup(this.TakeUnit(unitIndex), orderInLayer);

    /// <returns>The routine that loads the figure, if there is one to load.</returns>
    public Routine? Setup(PlayerData? selectUnitData, int orderInLayer)
    {
        // Null leaves the content as it is; when it comes from Setup(int) with -1, TakeUnit has
        // already hidden the view.
        if (selectUnitData == null) return null;

        var figure = ShowFigure(selectUnitData, orderInLayer);
        ShowDescription(selectUnitData);
        ShowLevel(selectUnitData);
        ShowValues(selectUnitData);
        return figure;
    }

    Routine? ShowFigure(PlayerData unit, int orderInLayer)
    {
        // The canvas gets the next order above the figure, so that it is drawn in front: with
        // orderInLayer 5 the figure has 5 and the canvas 6. This comes before the check for a
        // holder, so it also applies to templates without a figure.
        uiCanvas?.Order = orderInLayer + 1;
        if (m_unitView == null) return null;

        // The former figure has to go first, or two would stand in the same holder. The loop runs
        // over a copy, so that removing children can't disturb the enumeration.
        foreach (var old in m_unitView.Children.ToArray()) old.Destroy();
        // Both components sit on the holder and not on the figure, so they outlast each change of
        // figure and have to be bound to the new one.
        var (fade, colors) = (m_unitView.Get<TimelinePlayer>(), m_unitView.Get<cTimelineSkeletonFadeProxyRegister>());
        return GameDataFactory.Instance.LoadPlayerUnitSDAsyncToUI(unit.Id, m_unitView, orderInLayer, figure =>
        {
            // The figure exists only when this callback runs, so the binding can't be done
            // earlier. It needs both the timeline and the name of the track; a holder that lacks
            // either shows its figure without the fade.
            if (fade != null && colors != null) cTimelineUtl.Bind(fade, colors.TrackName, figure.Object);
        });
    }

    void ShowDescription(PlayerData unit)
    {
        cImageUtl.LoadStockOfImageSprite(m_rarity, unit.RarityData.GetLogoPath());
        cImageUtl.LoadStockOfImageSprite(m_summonType, unit.SummonType.GetIconPath());
        cImageUtl.LoadStockOfImageSprite(m_attrIcon, unit.Attribute.GetTypeIconPath());
        m_unitName?.Text = IsSeparateNameAndRace ? unit.Name : unit.FullName;
        if (GameDataFactory.Instance.GetPictureBookData(unit.PictureTextId) is { } book) m_unitDesc?.Text = book.Text;
        m_className?.Text = unit.JobName;
        m_classDesc?.Text = unit.JobText;
        m_tribeName?.Text = unit.Nickname;
        m_atkType?.Text = cMessageExpand.GetText(eMessage.UNIT_ATTACK_TYPE_TITLE, unit.hitTypeText);
        // Each child is set on or off, which also clears the icon of the unit shown before. With
        // JobSystemId 2, "Icon2" is switched on and every other child off, whatever its name.
        // Without a root the list is empty and nothing happens.
        foreach (var icon in m_ClassIconRoot?.Children ?? [])
            icon.IsActive = icon.Name == $"Icon{unit.JobSystemId}";
    }

    void ShowLevel(PlayerData unit)
    {
        bool isMax = unit.IsLevelMax;
        // GetNowExpRate gives percent and the bar takes a fraction: 45 becomes 0.45.
        m_expBar?.Value = unit.GetNowExpRate() / 100f;
        m_level?.Text = cMessageExpand.GetText(eMessage.COMMON_SLASH_NUMBER, unit.Level, unit.MaxLevel);
        cTextUtl.SetText(m_evolRank, unit.Rank);
        m_nextLevelTitle?.Text = isMax ? "" : cMessageExpand.GetText(eMessage.UNIT_NEXT_TEXT);
        cTextUtl.SetText(m_nextLevel, unit.NextLevelExp);
        // The number and the label for the highest level take turns: exactly one of them is
        // active. The title has no such switch and is emptied instead.
        cObjUtl.SetActiveExpand(m_nextLevel, !isMax);
        cObjUtl.SetActiveExpand(m_maxLevelBeforeText, isMax);
    }

    void ShowValues(PlayerData unit)
    {
        cTextUtl.SetText(m_blockNum, unit.BlockNum);
        cTextUtl.SetText(m_range, unit.drawRange);
        cTextUtl.SetText(m_regist, unit.MagicDefense);
        cTextUtl.SetText(m_hp, unit.Life);
        cTextUtl.SetText(m_atk, unit.Power);
        cTextUtl.SetText(m_def, unit.Defense);
        cTextUtl.SetText(m_agility, unit.AttackSpeed);
        cTextUtl.SetText(m_rigidity, unit.AttackInterval);
        cTextUtl.SetText(m_targetNum, unit.TargetNum);
        cTextUtl.SetText(m_cost, unit.Cost);
        // Only tokens have a time until they disappear; for other units the label isn't touched.
        if (unit is TokenData token) cTextUtl.SetText(m_activeTime, token.Time);
    }
}
