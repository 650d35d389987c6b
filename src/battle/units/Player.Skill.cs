namespace kvo.battle;

/// <summary>The skill and the special skill of a unit. If it has both, the special one comes first.</summary>
public sealed partial class Player
{
    public enum SkillStatus
    {
        NoHaveSkill = 0,
        ActiveSkill = 1,
        ActiveSpecialSkill = 2,
    }

    const int SkillReadySound = (int)ExtraDefine.Se.SeSkillOk;
    const int LostSound = (int)ExtraDefine.Se.SeDestroy;

    public Skill? Skill { get; private set; }
    public SpecialSkill? SpecialSkill { get; private set; }

    public bool IsSkillBan => IsMoving || Status.IsSkillBan;
    public bool IsSkillActivated => Skill is { IsActivated: true } || SpecialSkill is { IsActivated: true };

    /// <summary>Whether its skills stay active while it moves.</summary>
    public bool IsMovableSkill { get; set; }

    /// <summary>
    /// Whether the special skill is shown, instead of the usual one. Only the time of the shown skill is counted.
    /// </summary>
    public bool IsSpecialSkillShown =>
        SpecialSkill is not null && (SpecialSkill.IsActivated || Skill is not { IsAvailable: false });

    /// <summary>Which of the two skills the player can press.</summary>
    public SkillStatus GetSkillStatus()
    {
        if (SpecialSkill is null) return Skill is null ? SkillStatus.NoHaveSkill : SkillStatus.ActiveSkill;
        if (Skill is null) return SkillStatus.ActiveSpecialSkill;

        return Skill.GetStatus() == Skill.Status.Usable || SpecialSkill.GetStatus() == Skill.Status.Using
            ? SkillStatus.ActiveSpecialSkill
            : SkillStatus.ActiveSkill;
    }

    /// <summary>The skill that the unit fires next; null if it has none.</summary>
    public Skill? NextSkill =>
        GetSkillStatus() != SkillStatus.ActiveSpecialSkill || Skill is not null && SpecialSkill!.IsCharge
            ? Skill : SpecialSkill;

    /// <summary>
    /// Changes the skill, also for the next time the unit is sent; 0 removes it. If the old one is active, it ends.
    /// </summary>
    public void SetSkill(int index)
    {
        Skill?.Stop(cause: null);
        Skill = index >= 1 ? Data.Tables.Skills.CreateSkill(index, PlayerData) : null;
        Skill?.Setup(this);
        if (!IsToken) Data.SetSkill(Skill);
    }

    public void SetSpecialSkill(int index)
    {
        SpecialSkill?.Stop(cause: null);
        SpecialSkill = index >= 1 ? Data.Tables.Skills.CreateSpecialSkill(index, PlayerData) : null;
        SpecialSkill?.Setup(this);
        if (!IsToken) Data.SetSpecialSkill(SpecialSkill);
    }

    /// <param name="isCheckAutoSkill">Whether it is only fired if the automatic may do that.</param>
    public bool ExecuteSkill(bool isCheckAutoSkill) =>
        SpecialSkill is not { IsAvailable: true } && ActivateSkill(isCheckAutoSkill, Skill, SpecialSkill);

    public bool ExecuteSpecialSkill(bool isCheckAutoSkill) => ActivateSkill(isCheckAutoSkill, SpecialSkill, Skill);

    protected override void ActLoadExeTalent(TalentExecutor executor, Trigger trigger, in TalentCall call)
    {
        Skill?.LoadExeTalent(executor, trigger, call);
        SpecialSkill?.LoadExeTalent(executor, trigger, call);
    }

    protected override void StopSkill(string cause)
    {
        if (IsMovableSkill && cause == Skill.MoveCause) return;

        Skill?.Stop(cause);
        SpecialSkill?.Stop(cause);
    }

    protected override void StatusAilment() => PlayVoice(eVoiceType.StatusAilment);

    /// <summary>
    /// Uses the skills of the unit's record. What they have used up stays used up when the unit leaves and comes
    /// again. Several tokens may have the same record.
    /// </summary>
    void SetupSkills()
    {
        Skill = IsToken ? Data.GetSkill()?.Clone() : Data.GetSkill();
        Skill?.Setup(this);
        Skill?.ChangeRemainTimeByPercent(PlayerData.SkillFirstWaitRate);
        SpecialSkill = IsToken ? (SpecialSkill?)Data.GetSpecialSkill()?.Clone() : Data.GetSpecialSkill();
        SpecialSkill?.Setup(this);
    }

    bool ActivateSkill(bool isCheckAutoSkill, Skill? skill, Skill? otherSkill)
    {
        // Others can end the wait for a skill that is still active. It would be used up without another blow.
        if (skill is not { IsAvailable: true, IsActivated: false } || (isCheckAutoSkill && skill.IsInvalidAutoSkill))
            return false;

        Data.Statistics.IncrementSkillCount();
        skill.Activate();
        otherSkill?.ResetWaitTime();
        ExecuteAndForget(Trigger.SkillStart, Call());
        PlayVoice(eVoiceType.ActivateSkill);
        if (skill is SpecialSkill special) Battle.Stage.SpecialSkill(this, special);
        if (!skill.IsPlayAttack) ResetWaitMotion();
        return true;
    }

    /// <summary>Counts the time of the skill that is shown.</summary>
    void UpdateSkill()
    {
        if ((IsSpecialSkillShown ? SpecialSkill : Skill) is not { } skill) return;

        bool wasAvailable = skill.IsAvailable;
        skill.ActUpdate();
        if (!wasAvailable && skill.IsAvailable) Battle.Stage.Sound(SkillReadySound);
    }

    /// <summary>Lets the unit say a line. Tokens have no voice.</summary>
    internal void PlayVoice(eVoiceType type)
    {
        if (!IsToken) Battle.Stage.Voice(this, (int)type);
    }
}
