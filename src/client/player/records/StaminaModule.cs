using kvo.api;

namespace ServerData;

/// <summary>The player's stamina at the time when it recovered last.</summary>
public sealed class StaminaModule
{
    public string section = "";
    public int stamina;

    /// <summary>The stamina up to which it recovers by itself.</summary>
    public int capacity;

    /// <summary>The most stamina that a player can have.</summary>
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
