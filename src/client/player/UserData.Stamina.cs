using ServerData;

namespace kvo.client.player;

/// <summary>
/// Stamina recovers point by point. The client calculates it until the next reply brings the exact value.
/// </summary>
public sealed partial class UserData
{
    // Contrary to their names, the second one counts single points, and the first one the time until all have
    // recovered.
    readonly cCountDownTimer m_staminaCounter = new();
    readonly cCountDownTimer m_staminaMaxCounter = new();
    StaminaModule m_staminamodule = new();

    public int Stamina => m_staminaMaxCounter.GetNum();

    /// <summary>The stamina up to which it recovers by itself.</summary>
    public int StaminaMax { get; set; }

    /// <summary>The most stamina that the player can have.</summary>
    public int StaminaMaxCap { get; set; }

    /// <summary>The time until the next point has recovered.</summary>
    public string StaminaCountNext => m_staminaMaxCounter.Text;

    /// <summary>The time until all stamina has recovered.</summary>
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
    /// The moment at which the next point recovers. <paramref name="tick"/> is called for each point that has
    /// recovered since the last time.
    /// </summary>
    public DateTime CalcNextStaminaTime(DateTime lastTime, Action? tick)
    {
        if (m_staminamodule.recover_interval_sec <= 0)
        {
            Log.Warning("stamina charge time is zero");
            return DateTime.MaxValue;
        }
        long interval = m_staminamodule.recover_interval_sec * TimeSpan.TicksPerSecond;

        // A point that is due at this very moment counts as not recovered yet.
        long passed = Math.Max(0, (ClientTime.Now - lastTime).Ticks - 1) / interval;
        // However long the player was away, no more than the full stamina recovers.
        for (long i = Math.Min(passed, m_staminamodule.capacity); i > 0; i--) tick?.Invoke();
        return new DateTime(Math.Min(lastTime.Ticks + (passed + 1) * interval, DateTime.MaxValue.Ticks));
    }
}
