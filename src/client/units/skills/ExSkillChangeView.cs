namespace kvo.client.units;

/// <summary>All skills of a unit, to choose one. A tap on a skill that can't be used yet tells why.</summary>
public sealed class ExSkillChangeView : Component
{
    const float LockedAlpha = 0.5f;
    const float NotImplementedAlpha = 1f;

    /// <summary>In the order of the unit's card.</summary>
    [Template] SkillView[] skillViews = [];

    public int SelectedIndex { get; private set; }

    /// <summary>Called with the skill that was chosen.</summary>
    public Action<int>? OnChange { get; set; }

    /// <summary>Called with the skill that the player looks at.</summary>
    public Action<int>? OnSelect { get; set; }
    public Action<string>? OnLock { get; set; }

    public sealed class SkillView
    {
        public cUnitSkillView view = null!;

        /// <summary>Lies over a skill that can't be used yet.</summary>
        public SceneObject lockButton = null!;

        /// <summary>Dims a skill that can't be used yet.</summary>
        public FadeGroup lockCover = null!;

        /// <summary>Shown when the unit has no such skill yet.</summary>
        public SceneObject missing = null!;
        public SceneObject selectedImage = null!;
    }

    /// <param name="invId">The player's unit whose skills are shown.</param>
    /// <param name="updateSkillIndex">Whether to select the skill that the unit uses at the moment.</param>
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
