namespace kvo.client.units;

/// <summary>All skills of a unit, to pick one. What can't be used yet says why when it is touched.</summary>
public sealed class ExSkillChangeView : Component
{
    const float LockedAlpha = 0.5f;
    const float NotImplementedAlpha = 1f;

    /// <summary>In the order of the card.</summary>
    [Template] SkillView[] skillViews = [];

    public int SelectedIndex { get; private set; }

    /// <summary>Gets the skill that is to be taken along.</summary>
    public Action<int>? OnChange { get; set; }

    /// <summary>Gets the skill that is looked at.</summary>
    public Action<int>? OnSelect { get; set; }
    public Action<string>? OnLock { get; set; }

    public sealed class SkillView
    {
        public cUnitSkillView view = null!;

        /// <summary>Lies over a skill that is closed.</summary>
        public SceneObject lockButton = null!;

        /// <summary>Hides as much of the skill as it should.</summary>
        public FadeGroup lockCover = null!;

        /// <summary>Says that there is no such skill yet.</summary>
        public SceneObject missing = null!;
        public SceneObject selectedImage = null!;
    }

    /// <param name="invId">The player's unit whose skills are shown.</param>
    /// <param name="updateSkillIndex">Whether to begin with the skill that the unit takes along.</param>
    public void Setup(int invId, PlayerData unit, bool updateSkillIndex)
    {
        int taken = 0;
        for (int i = 0; i < skillViews.Length; i++)
        {
            var view = skillViews[i];
            var skill = UserData.Instance.ExSkill.GetUserExSkillData(i, unit, invId);
            view.view.Setup(skill);
            view.lockButton.IsActive = skill is not { Unlocked: true };
            view.lockCover.Alpha = skill == null ? NotImplementedAlpha : LockedAlpha;
            view.missing.IsActive = skill == null;
            if (skill is { Unlocked: true } && skill.Id == unit.SkillId) taken = i;
        }
        if (updateSkillIndex) Select(taken);
    }

    public void OnSelectButton(int index) => Select(index);

    public void OnLockButton(int index)
    {
        bool isThere = skillViews[index].lockCover.Alpha < NotImplementedAlpha;
        OnLock?.Invoke(cMessageExpand.GetText(
            isThere ? eMessage.UNIT_EX_SKILL_LOCKED : eMessage.UNIT_EX_SKILL_NOT_IMPLEMENTED));
    }

    public void OnChangeButton() => OnChange?.Invoke(SelectedIndex);

    void Select(int index)
    {
        SelectedIndex = index;
        for (int i = 0; i < skillViews.Length; i++) skillViews[i].selectedImage.IsActive = i == index;
        OnSelect?.Invoke(index);
    }
}
