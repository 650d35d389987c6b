using kvo.api;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>
/// The player's stamina. It recovers by one point in each interval, up to the capacity. The record has the amount at
/// the last recovery, from which the client calculates by itself, so it only changes when something is taken or given.
/// </summary>
public sealed class StaminaMeter(Call call)
{
    /// <summary>
    /// The client counts a point up to this many seconds before it has recovered. A player who has waited for it may
    /// spend it at once.
    /// </summary>
    const int ShownEarly = 1;

    public int Amount => Settled().Amount;

    /// <summary>The amount that gifts and potions may still add.</summary>
    public int Room => call.Player.Stamina.Value.max_capacity - Amount;

    /// <summary>Whether bought stamina fits. One point may have recovered while the request was on its way.</summary>
    public bool Fits(long points) => points <= Room + 1;

    /// <summary>If the clock was ahead before, the stamina must not wait until that time.</summary>
    public void FollowClock()
    {
        if (call.Player.Stamina.Value.latest_recovered_at > call.Now)
            call.Player.Stamina.Change().latest_recovered_at = call.Now;
    }

    public void Add(int points)
    {
        var (amount, recoveredAt) = Settled();
        var record = call.Player.Stamina.Change();
        record.amount = Math.Min(amount + points, record.max_capacity);
        record.latest_recovered_at = recoveredAt;
    }

    public bool TryTake(int points)
    {
        if (points < 0 || Amount < points) return false;
        if (points > 0) Add(-points);
        return true;
    }

    /// <summary>
    /// Raises the capacity for a new rank, and refills the stamina. Several ranks at once refill it only once.
    /// </summary>
    public void RaiseCapacity(int capacity)
    {
        call.Player.Stamina.Change().capacity = capacity;
        Add(Math.Max(0, capacity - Amount));
    }

    public StaminaModuleProp Full()
    {
        int capacity = (int)call.Data.PlayerRanks[1].staminaCap;
        int maximum = call.Data.Wallets.GetData("instant", "stamina")?.val_cap ?? 999;
        int interval = call.Data.Settings.GetData(database.ExtraDefine.Int.Game_PlayerProp_StaminaRecoveryInterval);
        return new StaminaModuleProp("stamina", capacity, capacity, maximum, 1, interval, call.Now);
    }

    (int Amount, long RecoveredAt) Settled()
    {
        var record = call.Player.Stamina.Value;
        if (record.amount >= record.capacity || record.recover_interval <= 0) return (record.amount, call.Now);

        long points = Math.Max(0, call.Now + ShownEarly - record.latest_recovered_at) / record.recover_interval;
        return record.amount + points >= record.capacity
            ? (record.capacity, call.Now)
            : (record.amount + (int)points, record.latest_recovered_at + points * record.recover_interval);
    }
}
