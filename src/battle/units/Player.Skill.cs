namespace kvo.battle;

/// <summary>His skill and his special skill.</summary>
public sealed partial class Player
{
    public enum SkillStatus
    {
        NoHaveSkill = 0,
        ActiveSkill = 1,
        ActiveSpecialSkill = 2,
    }

    public Skill? Skill => throw new NotImplementedException();
    public SpecialSkill? SpecialSkill => throw new NotImplementedException();
    public bool IsSkillBan => throw new NotImplementedException();
    public bool IsSkillActivated => throw new NotImplementedException();

    /// <summary>His skills go on while he moves.</summary>
    public bool IsMovableSkill { get; set; }

    /// <summary>Which of the two the player is shown.</summary>
    public SkillStatus GetSkillStatus() => throw new NotImplementedException();

    /// <summary>Gives him another one; 0 takes it away.</summary>
    public void SetSkill(int index) => throw new NotImplementedException();
    public void SetSpecialSkill(int index) => throw new NotImplementedException();

    /// <param name="isCheckAutoSkill">Only if he may fire it by himself.</param>
    public bool ExecuteSkill(bool isCheckAutoSkill) => throw new NotImplementedException();
    public bool ExecuteSpecialSkill(bool isCheckAutoSkill) => throw new NotImplementedException();
}
