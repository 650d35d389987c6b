/*
 * Fills the labels for the skill and the ability of one support unit. Setup(int) sets the
 * visibility and creates the unit from its number, then Setup(PlayerData) fills name and rarity
 * and calls ShowSkill and ShowAbility. The labels are optional, so a template may leave out those
 * it doesn't need. The two button handlers only pass the press on to the callbacks that the owner
 * of the view has set.
 */
namespace kvo.client.player;

/// <summary>The skill and the ability of a support unit. Where the template has buttons, both can be raised.</summary>
public sealed class BomStatusView : Component
{
    [Template] TextLabel? m_bomName = null;
    [Template] ImageView? m_rarity = null;
    [Template] TextLabel? m_abilityNameText = null;
    [Template] TextLabel? m_abilityText = null;
    [Template] TextLabel? m_abilityNowLevelText = null;
    [Template] TextLabel? m_abilityMaxLevelText = null;
    [Template] TextLabel? m_abilityLevelText = null;
    [Template] TextLabel? m_skillNameText = null;
    [Template] TextLabel? m_skillNowLevelText = null;
    [Template] TextLabel? m_skillMaxLevelText = null;
    [Template] TextLabel? m_skillText = null;
    [Template] TextLabel? m_skillLevelText = null;
    [Template] TextLabel? m_firstCoolTimeText = null;
    [Template] TextLabel? m_coolTimeText = null;

    public Action? OnReinExSkillAction { get; set; }
    public Action? OnReinPassiveSkillAction { get; set; }

    /// <param name="instanceId">The number of the player's support unit; -1 hides the view.</param>
    public void Setup(int instanceId)
    {
        // The visibility is set before the unit is created; with -1 nothing else happens, and the
        // labels keep their text while hidden.
        Object.IsActive = instanceId != -1;
        if (instanceId != -1) Setup(GameDataFactory.Instance.CreatePossBomFromInvId(instanceId));
    }

    public void Setup(PlayerData? bom)
    {
        // Null changes neither the labels nor the visibility.
        if (bom == null) return;

        m_bomName?.Text = bom.FullName;
        cImageUtl.LoadStockOfImageSprite(m_rarity, bom.RarityData.GetLogoPath());
        ShowSkill(bom);
        // A unit that isn't a BomData arrives as null, which empties the ability texts and sets
        // both single levels to 0.
        ShowAbility(bom as BomData);
    }

    public void OnReinExSkill() => OnReinExSkillAction?.Invoke();
    public void OnReinPassiveSkill() => OnReinPassiveSkillAction?.Invoke();

    void ShowSkill(PlayerData bom)
    {
        var skill = bom.GetSkill();
        m_skillNameText?.Text = skill?.GetName() ?? "";
        m_skillText?.Text = skill?.GetText(bom.RarityData) ?? "";
        m_skillLevelText?.Text = Of(bom.SkillLevel, bom.MaxSkillLevel);
        cTextUtl.SetText(m_skillNowLevelText, bom.SkillLevel);
        cTextUtl.SetText(m_skillMaxLevelText, bom.MaxSkillLevel);
        // The standby and interval times exist only on TokenData, so for other units both time
        // labels are left alone.
        if (bom is not TokenData token) return;

        m_firstCoolTimeText?.Text = cMessageExpand.GetText(eMessage.UNIT_SKILL_FIRST_COOL_TIME_TEXT, token.StandbyTime);
        m_coolTimeText?.Text = cMessageExpand.GetText(eMessage.UNIT_SKILL_COOL_TIME_TEXT, token.IntervalTime);
    }

    void ShowAbility(BomData? bom)
    {
        var ability = bom?.GetAbility();
        m_abilityNameText?.Text = ability?.GetName() ?? "";
        m_abilityText?.Text = ability?.GetText(bom) ?? "";
        // The ability was read through bom?., so if it isn't null, bom isn't either; that is why
        // bom! holds here.
        m_abilityLevelText?.Text = ability == null ? "" : Of(bom!.AbilityLevel, bom.MaxAbilityLevel);
        // The single levels depend on the unit and not on the ability: a unit without an ability
        // still shows its own numbers here, while the joined label above is empty.
        cTextUtl.SetText(m_abilityNowLevelText, bom?.AbilityLevel ?? 0);
        cTextUtl.SetText(m_abilityMaxLevelText, bom?.MaxAbilityLevel ?? 0);
    }

    static string Of(int level, int highest) => cMessageExpand.GetText(eMessage.COMMON_SLASH_NUMBER, level, highest);
}
