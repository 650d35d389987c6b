namespace kvo.battle;

/// <summary>The states of a skill: waiting, active, and waiting again.</summary>
public partial class Skill
{
    public enum Status
    {
        NotHave = 0,
        Charge = 1,
        Usable = 2,
        Using = 3,
    }

    // The causes that can stop it. Talents for the end of the skill only act when its time is over, which is the first.
    public const string NormalCause = "時間経過";
    public const string MoveCause = "移動";
    public const string LostCause = "消滅";
    public const string StatusAilmentCause = "状態異常";

    float m_waitCountTime;
    float m_durationCountTime;
    BattleObject? m_owner;

    public bool IsActivated { get; private set; }
    public bool IsAvailable => m_waitCountTime <= 0f;
    public bool IsCharge => m_waitCountTime > 0f;

    /// <summary>The steps until it can be used.</summary>
    public float GetWaitTime() => m_waitCountTime;

    /// <summary>The remaining part of the waiting time, from 0 to 1.</summary>
    public float GetWaitRate() => m_waitCountTime / m_coolTime;

    /// <summary>The steps for which it stays active.</summary>
    public int GetDurationCount() => (int)m_durationCountTime;

    public Status GetStatus() => IsActivated ? Status.Using : IsCharge ? Status.Charge : Status.Usable;

    /// <summary>A copy for another unit, which has to be set, with its own talents.</summary>
    public Skill Clone()
    {
        var copy = (Skill)MemberwiseClone();
        copy.m_owner = null;
        copy.IsActivated = false;
        copy.SetTalents(Array.ConvertAll(Talents, static talent => talent.Clone()));
        return copy;
    }

    /// <summary>Gives the skill to a fighter. It begins with the whole waiting time.</summary>
    public void Setup(BattleObject owner)
    {
        Stop(null);
        m_owner = owner;
        m_durationCountTime = 0f;
        ResetWaitTime();
        foreach (var talent in Talents) talent.SetOwnerData(owner);
    }

    /// <summary>Counts one step.</summary>
    public void ActUpdate()
    {
        if (!IsActivated) m_waitCountTime = MathF.Max(0f, m_waitCountTime - 1f);
        else if (!IsPermanent && --m_durationCountTime < 0f) Stop(NormalCause);
    }

    /// <summary>
    /// Starts the skill. The caller has checked that it is ready. Afterwards the whole waiting time begins.
    /// </summary>
    public void Activate()
    {
        IsActivated = true;
        ResetWaitTime();
        m_durationCountTime = m_durationTime;
        ActActivate();
    }

    /// <param name="cause">The reason, or null. Talents for the end of the skill only run when its time is
    /// over.</param>
    public void Stop(string? cause)
    {
        if (!IsActivated) return;

        if (cause == NormalCause) m_owner?.ExecuteAndForget(Trigger.SkillFinish, m_owner.Call());
        // Before the talents end, because one of them may give the unit another skill, which stops this one again.
        IsActivated = false;
        foreach (var talent in Talents)
        {
            m_owner?.UnloadTalent(talent);
            // Talents that have acted at an event, such as an attack that the skill plays, aren't loaded any more.
            talent.Deactivate();
        }
        (m_owner as Character)?.ResetWaitMotion();
    }

    public void ResetWaitTime() => m_waitCountTime = m_coolTime;
    public void SetRemainTime(float time) => m_waitCountTime = time;

    /// <summary>
    /// Sets the remaining part of the waiting time, from 0 to 100 percent. Other values are ignored.
    /// </summary>
    public void ChangeRemainTimeByPercent(int percent) =>
        m_waitCountTime = CalcChangeRemainTimeByPercent(m_waitCountTime, percent);

    public static float CalcChangeRemainTimeByPercent(float time, int percent) =>
        percent is >= 0 and <= 100 ? time * percent / 100f : time;

    public void ShortenWaitTime(int steps) => m_waitCountTime = MathF.Max(0f, m_waitCountTime - steps);

    /// <summary>Offers an event to its talents while it is active.</summary>
    public void LoadExeTalent(TalentExecutor executor, Trigger timing, in TalentCall call)
    {
        if (IsActivated) Offer(executor, timing, call);
    }

    /// <summary>
    /// Collects the changes that its talents would make to the owner's values. Copies of them are used, so nothing
    /// changes.
    /// </summary>
    public void PreviewOwnBuffs(BattleObject owner, BuffParamData param)
    {
        foreach (var talent in Clone().Talents)
        {
            talent.SetOwnerData(owner);
            talent.PreviewOwnBuff(owner)?.Action(null, param);
        }
    }

    protected virtual void ActActivate() { }
}
