namespace kvo.client.battle;

/// <summary>One reward of a run. An animation reveals it once.</summary>
public sealed class ResultIcon : Component
{
    /// <summary>A mark at the upper edge of the icon that says why the reward was given.</summary>
    public sealed class Mark
    {
        public eItemIconFaceType type;
        public SceneObject @base = null!;
    }

    [Template] TimelinePlayer m_animation = null!;
    [Template] cIconBase? m_baseIcon = null;
    [Template] TextLabel? m_count = null;
    [Template] Mark[] m_marks = [];
    [Template] AttachAbilityContent? m_abilityContent = null;

    /// <summary>Called when the icon has been revealed.</summary>
    public Action? CompleteAnimationAction { get; set; }

    public void SetupIcon(cIconKeysData iconData) => m_baseIcon?.Setup(iconData);

    public void SetupIconSelectAction(Action<cIconKeysData> onIconSelect) =>
        m_baseIcon?.OnIconSelectAction = m_baseIcon.OnIconLongSelectAction = onIconSelect;

    /// <summary>Shows the number of a reward. Units come one by one and have none.</summary>
    public void SetupItemCount(long itemCount) =>
        m_count?.Text = m_baseIcon?.GetIcon() is ItemIcon
            ? cMessageExpand.GetText(eMessage.CROSS_COUNT, itemCount) : "";

    public void SetupItemMark(eItemIconFaceType iconFaceType) =>
        Array.Find(m_marks, mark => mark.type == iconFaceType)?.@base.IsActive = true;

    public void SetupAbilityContent(cAttachAbilityData abilityData) => m_abilityContent?.Setup(
        abilityData, poss: 0, use: 0,
        backImagePath: GameDataFactory.Instance.GearRarityTable[abilityData.rarity].GetSubSkillBackPath());

    public void Play()
    {
        Appear();
        m_animation.Stopped += PlayComplete;
        m_animation.Play();
    }

    /// <summary>Shows the icon at once, without the animation and without its callback.</summary>
    public void Skip()
    {
        m_animation.Stopped -= PlayComplete;
        Appear();
        if (m_animation.Time < m_animation.Length) m_animation.Finish();
    }

    /// <summary>A long row moves on to its newest reward.</summary>
    void Appear()
    {
        Object.IsActive = true;
        Object.GetAbove<ScrollView>()?.Reveal(Place);
    }

    void PlayComplete(TimelinePlayer player)
    {
        m_animation.Stopped -= PlayComplete;
        CompleteAnimationAction?.Invoke();
    }
}
