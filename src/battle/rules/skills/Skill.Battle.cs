namespace kvo.battle;

/// <summary>Waiting, acting, and waiting again.</summary>
public partial class Skill
{
    public enum Status
    {
        NotHave = 0,
        Charge = 1,
        Usable = 2,
        Using = 3,
    }

    // What can stop it. Only the first lets its talents finish.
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

    /// <summary>Steps until it can be used.</summary>
    public float GetWaitTime() => m_waitCountTime;

    /// <summary>The same as a part of the whole wait.</summary>
    public float GetWaitRate() => m_waitCountTime / m_coolTime;

    /// <summary>Steps that it still lasts.</summary>
    public int GetDurationCount() => (int)m_durationCountTime;

    public Status GetStatus() => IsActivated ? Status.Using : IsCharge ? Status.Charge : Status.Usable;

    /// <summary>One for somebody else, who has still to be named, with talents of its own.</summary>
    public Skill Clone()
    {
        var copy = (Skill)MemberwiseClone();
        copy.m_owner = null;
        copy.IsActivated = false;
        copy.SetTalents(Array.ConvertAll(Talents, static talent => talent.Clone()));
        return copy;
    }

    /// <summary>Binds it to somebody on the field. It begins with a whole wait.</summary>
    public void Setup(BattleObject owner)
    {
        Stop(null);
        m_owner = owner;
        m_durationCountTime = 0f;
        ResetWaitTime();
        foreach (var talent in Talents) talent.SetOwnerData(owner);
    }

    /// <summary>One step.</summary>
    public void ActUpdate()
    {
        if (!IsActivated) m_waitCountTime = MathF.Max(0f, m_waitCountTime - 1f);
        else if (!IsPermanent && --m_durationCountTime < 0f) Stop(NormalCause);
    }

    /// <summary>Whoever calls it has asked whether it is available. The next wait will be a whole one.</summary>
    public void Activate()
    {
        IsActivated = true;
        ResetWaitTime();
        m_durationCountTime = m_durationTime;
        ActActivate();
    }

    /// <param name="cause">Why, or null; the talents that finish it run only when its time is over.</param>
    public void Stop(string? cause)
    {
        if (!IsActivated) return;

        if (cause == NormalCause) m_owner?.ExecuteAndForget(Trigger.SkillFinish, m_owner.Call());
        foreach (var talent in Talents) m_owner?.UnloadTalent(talent);
        IsActivated = false;
        (m_owner as Character)?.ResetWaitMotion();
    }

    public void ResetWaitTime() => m_waitCountTime = m_coolTime;
    public void SetRemainTime(float time) => m_waitCountTime = time;

    /// <summary>Only a part of the wait remains. What isn't a part changes nothing.</summary>
    public void ChangeRemainTimeByPercent(int percent) =>
        m_waitCountTime = CalcChangeRemainTimeByPercent(m_waitCountTime, percent);

    public static float CalcChangeRemainTimeByPercent(float time, int percent) =>
        percent is >= 0 and <= 100 ? time * percent / 100f : time;

    public void ShortenWaitTime(int steps) => m_waitCountTime = MathF.Max(0f, m_waitCountTime - steps);

    /// <summary>Offers its talents while it acts.</summary>
    public void LoadExeTalent(TalentExecutor executor, Trigger timing, in TalentCall call)
    {
        if (IsActivated) Offer(executor, timing, call);
    }

    /// <summary>
    /// Collects what its talents would change of its owner's values. Copies of them are asked, so they stay as they
    /// are.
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
