using ServerData;

namespace kvo.client.player;

/// <summary>Stamina comes back point by point; the client counts along until the next reply tells it anew.</summary>
public sealed partial class UserData
{
    // In spite of their names the second one counts the points. The first only tells when all of them are back.
    readonly cCountDownTimer m_staminaCounter = new();
    readonly cCountDownTimer m_staminaMaxCounter = new();
    StaminaModule m_staminamodule = new();

    public int Stamina => m_staminaMaxCounter.GetNum();

    /// <summary>The amount up to which stamina comes back by itself.</summary>
    public int StaminaMax { get; set; }

    /// <summary>The largest amount that the player can hold.</summary>
    public int StaminaMaxCap { get; set; }

    /// <summary>The time until the next point comes back.</summary>
    public string StaminaCountNext => m_staminaMaxCounter.Text;

    /// <summary>The time until all of it is back.</summary>
    public string StaminaCountMax => m_staminaCounter.Text;

    public void SetStaminaData(StaminaModule module)
    {
        m_staminamodule = module;
        var last = module.lasted_recover_at ?? ClientTime.Now;
        m_staminaCounter.Init(new(module.stamina, module.stamina, last, 1f, CalcNextStaminaTime, CountMissing,
            module.recover_interval_sec, () => Notify(Param.MaxStamina), null, null), maxFlag: true);
        m_staminaMaxCounter.Init(new(module.stamina, module.capacity, last, 1f, CalcNextStaminaTime, CountMissing,
            module.recover_interval_sec,
            () => Notify(Param.Stamina), _ => Notify(Param.Stamina), null), maxFlag: false);
        StaminaMaxCap = module.max_capacity;
        StaminaMax = module.capacity;

        int CountMissing() => MaxStamina - Stamina;
    }

    public bool CanStaminaReceive(long addStamina) => StaminaMaxCap >= addStamina + Stamina;

    /// <summary>
    /// The moment of the first point that isn't in the past; <paramref name="tick"/> hears of each one that is.
    /// </summary>
    public DateTime CalcNextStaminaTime(DateTime lastTime, Action? tick)
    {
        if (m_staminamodule.recover_interval_sec <= 0)
        {
            Log.Warning("stamina charge time is zero");
            return DateTime.MaxValue;
        }
        long interval = m_staminamodule.recover_interval_sec * TimeSpan.TicksPerSecond;

        // A point that falls on this very moment still has to come.
        long passed = Math.Max(0, (ClientTime.Now - lastTime).Ticks - 1) / interval;
        // More than all of it can't come back, however long the player was away.
        for (long i = Math.Min(passed, m_staminamodule.capacity); i > 0; i--) tick?.Invoke();
        return new DateTime(Math.Min(lastTime.Ticks + (passed + 1) * interval, DateTime.MaxValue.Ticks));
    }
}
