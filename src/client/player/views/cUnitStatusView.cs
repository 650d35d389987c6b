/*
 * Shows the name, icons, level and experience of a unit in a small space. Setup(int) lets TakeUnit
 * find the unit and set the visibility, and Setup(PlayerData) then fills the parts that the
 * template has. The values in numbers are left to a nested cUnitParamsView. The setters for
 * rarity, attribute, class icon and experience bar are public, so a caller can also change one of
 * these parts without a whole unit.
 */
namespace kvo.client.player;

/// <summary>A short view of a unit and its level, for lists and choices.</summary>
public sealed class cUnitStatusView : Component
{
    [Template] TextLabel? m_unitName = null;
    [Template] ImageView? m_attributeIcon = null;
    [Template] ImageView? m_rarity = null;
    [Template] ImageView? m_classIcon = null;
    [Template] TextLabel? m_className = null;
    [Template] TextLabel? m_level = null;

    /// <summary>
    /// The experience to the next level. At the highest level <see cref="m_maxText"/> is shown instead.
    /// </summary>
    [Template] TextLabel? m_nextLevel = null;
    /// <summary>
    /// The number of the highest level, filled at each level; m_maxText is the one that appears
    /// only when that level is reached.
    /// </summary>
    [Template] TextLabel? m_maxLevel = null;
    [Template] SceneObject? m_nextLevelTitle = null;
    [Template] Slider? m_expBar = null;
    [Template] cUnitParamsView? m_unitParamsView = null;
    [Template] TextLabel? m_maxText = null;

    /// <param name="unitIndex">The number of the player's unit; -1 hides the view.</param>
    public void Setup(int unitIndex) => Setup(this.TakeUnit(unitIndex));

    public void Setup(PlayerData? selectUnitData)
    {
        // Null keeps the former content; the visibility is decided in TakeUnit and not here.
        if (selectUnitData == null) return;

        SetRarity(selectUnitData.RarityData);
        SetAttribute(selectUnitData.Attribute);
        SetClassIcon(selectUnitData.ClassId);
        // Passed on as percent; SetLevelExpBar divides by 100, so it must not be divided here as
        // well.
        SetLevelExpBar(selectUnitData.GetNowExpRate());
        m_unitName?.Text = selectUnitData.FullName;
        m_className?.Text = selectUnitData.JobName;
        cTextUtl.SetText(m_level, selectUnitData.Level);
        m_nextLevel?.Text = selectUnitData.NextLevelExpText;
        cTextUtl.SetText(m_maxLevel, selectUnitData.MaxLevel);
        bool isMax = selectUnitData.IsLevelMax;
        // The experience and its title give way to m_maxText at the highest level. All three are
        // set each time, as the view may have shown a unit in the other state before.
        cObjUtl.SetActiveExpand(m_nextLevel, !isMax);
        cObjUtl.SetActiveExpand(m_maxText, isMax);
        m_nextLevelTitle?.IsActive = !isMax;
        // The unit can't be null here, so the nested view shows numbers and not its dashes.
        m_unitParamsView?.Setup(selectUnitData);
    }

    public void SetRarity(Rarity rarity) => cImageUtl.LoadStockOfImageSprite(m_rarity, rarity.GetLogoPath());
    public void SetAttribute(AttributeData attribute) =>
        cImageUtl.LoadStockOfImageSprite(m_attributeIcon, attribute.GetTypeIconPath());
    /// <summary>
    /// Takes the unit's ClassId, from which CharacterType makes the path of the icon.
    /// </summary>
    public void SetClassIcon(int jobIndex) =>
        cImageUtl.LoadStockOfImageSprite(m_classIcon, CharacterType.GetJobIconPath(jobIndex));

    /// <param name="value">Percent.</param>
    public void SetLevelExpBar(float value) => m_expBar?.Value = value / 100f;
}
