using System.Collections;

namespace kvo.client.units;

/// <summary>
/// The skills of a unit. Each can be raised to its next level, and one of them is taken into battle.
/// </summary>
public sealed class ExSkillDialog : WindowCreatePage
{
    const float WindowWidthFull = 860f;
    const float WindowWidthEnhanceOnly = 525f;

    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] Placement m_windowRectTransform = null!;
    [Template] TextLabel m_nowLevel = null!;
    [Template] TextLabel m_nextLevel = null!;

    /// <summary>The next level, with the arrow that points to it.</summary>
    [Template] SceneObject m_levelArrow = null!;
    [Template] TextLabel m_text = null!;
    [Template] TextLabel m_confirmText = null!;
    [Template] TextLabel m_skillNameText = null!;
    [Template] TextLabel m_firstCoolTimeText = null!;
    [Template] TextLabel m_coolTimeText = null!;
    [Template] RecipeView m_recipe = null!;
    [Template] SceneObject m_recipeRoot = null!;
    [Template] ExpandButton m_decideButton = null!;

    /// <summary>The format of the parts of the text that change with the next level.</summary>
    [Template] string m_enhanceTag = "{0}";
    [Template] ExSkillChangeView m_skillChangeView = null!;
    [Template] ToastFastObject m_fastToast = null!;
    [Template] PracticeHill m_hill = null!;

    /// <summary>The light around the figure while its skill rises.</summary>
    [Template] TimelinePlayer m_LevelupAnimator = null!;

    /// <summary>Replaces the present level by the next one.</summary>
    [Template] TimelinePlayer m_levelChange = null!;

    int m_unitInvId;
    PlayerData? m_playerData;

    /// <summary>Called when a skill has reached its next level, to show it here and elsewhere.</summary>
    public Action? OnReinExskill { get; set; }

    /// <summary>Called with the index of the skill that shall be taken into battle.</summary>
    public Action<int>? OnChangeExSkill { get; set; }
    public Action<eVoiceType>? OnPlayVoice { get; set; }

    UserExSkillData? Selected => m_playerData == null ? null
        : UserData.Instance.ExSkill.GetUserExSkillData(m_skillChangeView.SelectedIndex, m_playerData, m_unitInvId);

    /// <summary>Shows a unit. If it is the same one as before, the selected skill stays selected.</summary>
    public void Setup(int unitInvId, PlayerData player, int orderInLayer)
    {
        bool isOther = m_playerData?.Id != player.Id;
        if (m_playerData == null) m_fastToast.Init();
        (m_unitInvId, m_playerData) = (unitInvId, player);
        m_canvasOrderController.SetupUICanvas(orderInLayer);
        m_hill.Setup(player, orderInLayer);

        var card = GameDataFactory.Instance.GetUnitCard(player.Id, eBattleObjectType.Player)!;
        bool hasChoice = card.SkillIds.Count(static id => id != 0) > 1;
        m_windowRectTransform.Size = m_windowRectTransform.Size with
        {
            X = hasChoice ? WindowWidthFull : WindowWidthEnhanceOnly,
        };
        m_skillChangeView.Object.IsActive = hasChoice;
        m_skillChangeView.OnChange = OnChangeButton;
        m_skillChangeView.OnSelect = _ => ShowNextLevel();
        m_skillChangeView.OnLock = m_fastToast.PlayToast;
        m_skillChangeView.Setup(unitInvId, player, isOther);
        ShowNextLevel();
    }

    public void OnClose() => Close();

    public void OnReinButton()
    {
        if (Selected is not { } skill) return;

        if (skill.Level == skill.MaxLevel)
            m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.MAXIMUM_SKILL_LEVEL));
        else
            ServerAccessManager.Instance.ReinforceExSkill(m_unitInvId, m_skillChangeView.SelectedIndex + 1,
                _ => CanvasCoverManager.Instance.StartRoutine(Celebrate()), onError: null);
    }

    void OnChangeButton(int skillIndex)
    {
        Close();
        OnChangeExSkill?.Invoke(skillIndex);
    }

    void ShowNextLevel()
    {
        if (Selected is not { } skill || m_playerData is not { } unit) return;

        bool isHighest = skill.Level == skill.MaxLevel;
        var (now, next) = (At(skill.Level), At(isHighest ? skill.Level : skill.Level + 1));
        cTextUtl.SetText(m_nowLevel, skill.Level);
        cTextUtl.SetText(m_nextLevel, skill.Level + 1);
        m_levelArrow.IsActive = !isHighest;
        m_confirmText.Text = cMessageExpand.GetText(
            isHighest ? eMessage.UNIT_EX_SKILL_MAX_LEVEL : eMessage.UNIT_EX_SKILL_LEVEL_UP);
        m_skillNameText.Text = next.GetName();
        m_text.Text = next.GetDiffText(now, m_enhanceTag, unit.RarityData);
        m_firstCoolTimeText.Text = cMessageExpand.GetText(
            eMessage.UNIT_SKILL_FIRST_COOL_TIME_TEXT, next.FirstCoolTime(unit));
        m_coolTimeText.Text = cMessageExpand.GetText(eMessage.UNIT_SKILL_COOL_TIME_TEXT, next.CoolTime);

        string? refusal = m_recipe.Show(unit.Tables.Skills.GetRecipe(now.GetRecipeId(), skill.Level));
        m_recipeRoot.IsActive = !isHighest;
        m_decideButton.AllowUnless(isHighest ? null : refusal);
        // At the highest level the button looks off, and a tap shows a message.
        m_decideButton.SetGrayout(isHighest);

        Skill At(int level)
        {
            var made = unit.Tables.Skills.CreateSkill(skill.Id, unit)!;
            made.EmulateSkill(level);
            return made;
        }
    }

    /// <summary>The player may close this window at once, so the effect runs as a routine of another object.</summary>
    IEnumerator Celebrate()
    {
        yield return GrowthMoment.Play(m_LevelupAnimator, eToastType.LevelUp, eMessage.LEVEL_UP1, () =>
        {
            RunningNumbers.Follow(m_skillChangeView, () => OnReinExskill?.Invoke());
            if (IsAlive) m_levelChange.Play();
        });
        OnPlayVoice?.Invoke(eVoiceType.SkillLevelUp);
    }
}
