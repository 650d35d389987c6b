/*
 * Turns the condition flags in Status into effects on the character's state, animation, buffs and
 * skills. SetupStatus, called from LateSetup, loads the resistances. After that UpdateStatus
 * handles one step at a time: first what ended, then what began, then what still holds. Derived
 * classes can react through StatusAilment and StopSkill, which do nothing here.
 */
namespace kvo.battle;

/// <summary>The conditions of a character, and what begins and ends with them.</summary>
public abstract partial class Character
{
    /// <summary>Added to the hate of somebody who provokes the enemies.</summary>
    const int InciteHate = 100000;

    public CharaStatus Status { get; } = new();

    /// <summary>
    /// Only the getter adds the bonus: a base of 50 reads as 100050 under Incite. Adding to Hate
    /// during that time would store the bonus in the base value.
    /// </summary>
    public override int Hate
    {
        get => base.Hate + (Status.IsValid(CharacterStatus.Type.Incite) ? InciteHate : 0);
        protected set => base.Hate = value;
    }

    /// <summary>The kind of vines that hold the character, for views.</summary>
    public int EntanglementType { get; set; }

    public override bool IsCovert => Status.IsValid(CharacterStatus.Type.Covert);

    public BuffBase? GetStatusBuff(CharacterStatus.Type type)
    {
        foreach (var buff in BuffList)
            if (buff.StatusType == type) return buff;
        return null;
    }

    /// <summary>
    /// Drops every buff of the type, while GetStatusBuff returns just the first.
    /// </summary>
    public void RemoveStatusBuff(CharacterStatus.Type type) => BuffList.RemoveAll(buff => buff.StatusType == type);

    /// <summary>Called when a harmful condition begins.</summary>
    protected virtual void StatusAilment() { }

    /// <summary>Ends all skills at once.</summary>
    protected virtual void StopSkill(string cause) { }

    void SetupStatus()
    {
        for (var type = CharacterStatusResistance.Type.Stun; type < CharacterStatusResistance.Type.Max; type++)
            Status.Resistance.Set(type, Data.StatusResistance.Get(type));
    }

    // Hot: everybody, every step.
    void UpdateStatus()
    {
        Status.PreUpdate();
        if (Status.EndFlags is not CharacterStatus.Type.None and var ended) EndStatus(ended);
        if (Status.BeginFlags is not CharacterStatus.Type.None and var begun) BeginStatus(begun);
        Status.Update();

        // Petrifaction is tested first, so it wins over a stun that runs at the same time.
        if (Status.IsValid(CharacterStatus.Type.Petrifaction)) ChangeState(CharacterState.Type.Petrifaction);
        else if (Status.IsStun) ChangeState(CharacterState.Type.Stun);
        // Comes after EndStatus: if Petrifaction or TimeStop ended but Status still reports a
        // pause, the resumed animation is paused again.
        if (Status.IsPause) PauseAnim();
    }

    void EndStatus(CharacterStatus.Type flags)
    {
        if ((flags & (CharacterStatus.Type.Petrifaction | CharacterStatus.Type.TimeStop)) != 0) ResumeAnim();
        RemoveEnded(flags, CharacterStatus.Type.Stun);
        RemoveEnded(flags, CharacterStatus.Type.Petrifaction);
        RemoveEnded(flags, CharacterStatus.Type.Poison);
        RemoveEnded(flags, CharacterStatus.Type.Entanglement);
    }

    void RemoveEnded(CharacterStatus.Type flags, CharacterStatus.Type type)
    {
        if ((flags & type) != 0) RemoveStatusBuff(type);
    }

    void BeginStatus(CharacterStatus.Type flags)
    {
        // Poison alone, for instance, skips this block and stops no skill.
        if ((flags & (CharacterStatus.Type.Petrifaction | CharacterStatus.Type.Stun)) != 0)
        {
            Status.ResetStun();
            StopSkill(Skill.StatusAilmentCause);
        }
        if (CharacterStatus.IsAilment(flags)) StatusAilment();
    }
}
