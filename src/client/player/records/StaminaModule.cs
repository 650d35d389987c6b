using kvo.api;

namespace ServerData;

/// <summary>Stamina as of its last recovery.</summary>
public sealed class StaminaModule
{
    public string section = "";
    public int stamina;

    /// <summary>The amount up to which it comes back by itself.</summary>
    public int capacity;

    /// <summary>The largest amount that anybody can hold.</summary>
    public int max_capacity;
    public int recover_val;
    public int recover_interval_sec;
    public DateTime? lasted_recover_at;

    public StaminaModule() { }

    public StaminaModule(StaminaModuleProp prop)
    {
        section = prop.section ?? "";
        stamina = prop.amount;
        capacity = prop.capacity;
        max_capacity = prop.max_capacity;
        recover_val = prop.recover_val;
        recover_interval_sec = prop.recover_interval;
        lasted_recover_at = ClientTime.FromWire(prop.latest_recovered_at);
    }
}
