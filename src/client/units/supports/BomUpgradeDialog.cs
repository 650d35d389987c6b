namespace kvo.client.units;

/// <summary>Base of the windows that raise a skill or ability of a support unit to its next level.</summary>
public abstract class BomUpgradeDialog : WindowCreatePage
{
    [Template] TextLabel m_nowLevel = null!;
    [Template] TextLabel m_nextLevel = null!;
    [Template] TextLabel m_text = null!;
    [Template] TextLabel m_titleText = null!;
    [Template] RecipeView m_recipe = null!;
    [Template] Button m_decideButton = null!;

    /// <summary>The format of the parts of the text that change with the next level.</summary>
    [Template] string m_enhanceTag = "{0}";

    public Action? OnReinAction { get; set; }

    protected string EnhanceTag => m_enhanceTag;

    public abstract void Setup(PlayerData bom);

    public void OnReinButton()
    {
        Close();
        OnReinAction?.Invoke();
    }

    public void OnClose() => Close();

    protected void Show(string title, string text, int level, int highest, RecipeSet? recipe)
    {
        int next = Math.Min(level + 1, highest);
        m_titleText.Text = title;
        m_text.Text = text;
        cTextUtl.SetText(m_nowLevel, level);
        cTextUtl.SetText(m_nextLevel, next);
        string? refusal = m_recipe.Show(recipe);
        m_decideButton.AllowUnless(
            next == level ? cMessageExpand.GetText(eMessage.MAXIMUM_SKILL_LEVEL) : refusal);
    }
}

/// <summary>Raises the skill that a support unit uses when it is called.</summary>
public sealed class BomSkillDialog : BomUpgradeDialog
{
    public override void Setup(PlayerData bom)
    {
        if (bom.GetSkill() is not { } skill || bom.Tables.Skills.CreateSkill(bom.SkillId, bom) is not { } next) return;

        next.EmulateSkill(bom.SkillLevel + 1);
        Show(next.GetName(), next.GetDiffText(skill, EnhanceTag, bom.RarityData), bom.SkillLevel, bom.MaxSkillLevel,
            bom.Tables.Skills.GetRecipe(next.GetRecipeId(), bom.SkillLevel));
    }
}

/// <summary>Raises the ability that a support unit has all the time.</summary>
public sealed class BomAbilityDialog : BomUpgradeDialog
{
    public override void Setup(PlayerData bom)
    {
        if (bom is not BomData present || present.GetAbility() is not { } ability) return;

        var raised = (BomData)present.Clone();
        raised.SetAbilityLevel(present.AbilityLevel + 1);
        var next = raised.GetAbility()!;
        Show(next.GetName(), next.GetDiffText(raised, present, ability, EnhanceTag), present.AbilityLevel,
            present.MaxAbilityLevel, AbilityDataBase.Instance.GetRecipe(next.GetRecipeId(), present.AbilityLevel));
    }
}
