using ServerData;

namespace kvo.client.player;

/// <summary>Stamina comes back point by point; the client counts along until the next reply tells it anew.</summary>
public sealed partial class UserData
{
    readonly cCountDownTimer m_staminaCounter = new();
    readonly cCountDownTimer m_staminaMaxCounter = new();
    StaminaModule m_staminamodule = new();
    public int m_staminaRecoverInterval;

    public int Stamina => m_staminaMaxCounter.GetNum();

    /// <summary>It comes back up to here.</summary>
    public int StaminaMax { get; set; }

    /// <summary>More than this can't be held.</summary>
    public int StaminaMaxCap { get; set; }

    /// <summary>Until the next point.</summary>
    public string StaminaCountNext { get; set; } = "";

    /// <summary>Until all of it is back.</summary>
    public string StaminaCountMax { get; set; } = "";

    public void SetStaminaData(StaminaModule module)
    {
        m_staminamodule = module;
        var last = module.lasted_recover_at ?? ClientTime.Now;
        m_staminaCounter.Init(new(module.stamina, module.stamina, last, 1f, CalcNextStaminaTime, SetStaminaCount, null, null), maxFlag: true);
        m_staminaMaxCounter.Init(new(module.stamina, module.capacity, last, 1f, CalcNextStaminaTime, SetStaminaMaxCount, SetStaminaNum, null), maxFlag: false);
        StaminaMaxCap = module.max_capacity;
        StaminaMax = module.capacity;
    }

    public bool CanStaminaReceive(long addStamina) => StaminaMaxCap >= addStamina + Stamina;

    /// <summary>The first point that isn't in the past; <paramref name="tick"/> hears of each one that is.</summary>
    public DateTime CalcNextStaminaTime(DateTime lastTime, Action? tick)
    {
        if (m_staminamodule.recover_interval_sec <= 0)
        {
            Log.Warning("stamina charge time is zero");
            return DateTime.MaxValue;
        }
        m_staminaRecoverInterval = m_staminamodule.recover_interval_sec;
        var now = ClientTime.Now;
        var next = After(lastTime);
        while (next < now)
        {
            tick?.Invoke();
            next = After(next);
        }
        return next;

        DateTime After(DateTime time) => time == DateTime.MaxValue ? time : time.AddSeconds(m_staminaRecoverInterval);
    }

    void SetStaminaCount(string text)
    {
        StaminaCountMax = text;
        Notify(Param.MaxStamina);
    }

    void SetStaminaMaxCount(string text)
    {
        StaminaCountNext = text;
        Notify(Param.Stamina);
    }

    void SetStaminaNum(int count) => Notify(Param.Stamina);
}
