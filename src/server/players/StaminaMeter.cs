using kvo.api;
using kvo.server.data;

namespace kvo.server.players;

/// <summary>
/// The player's stamina. It recovers by one point in each interval, up to the capacity. The record has the amount at
/// the last recovery, from which the client calculates by itself, so it only changes when something is taken or given.
/// </summary>
public sealed class StaminaMeter(PlayerState player, long now)
{
    /// <summary>
    /// The client counts a point up to this many seconds before it has recovered. A player who has waited for it may
    /// spend it at once.
    /// </summary>
    const int ShownEarly = 1;

    public int Amount => Settled().Amount;

    /// <summary>The amount that gifts and potions may still add.</summary>
    public int Room => player.Stamina.Value.max_capacity - Amount;

    /// <summary>Whether bought stamina fits. One point may have recovered while the request was on its way.</summary>
    public bool Fits(long points) => points <= Room + 1;

    /// <summary>If the clock was ahead before, the stamina must not wait until that time.</summary>
    public void FollowClock()
    {
        if (player.Stamina.Value.latest_recovered_at > now) player.Stamina.Change().latest_recovered_at = now;
    }

    public void Add(int points)
    {
        var (amount, recoveredAt) = Settled();
        var record = player.Stamina.Change();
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
        player.Stamina.Change().capacity = capacity;
        Add(Math.Max(0, capacity - Amount));
    }

    public static StaminaModuleProp Full(GameData data, long now)
    {
        int capacity = (int)data.PlayerRanks[1].staminaCap;
        int maximum = data.Wallets.GetData("instant", "stamina")?.val_cap ?? 999;
        int interval = data.Settings.GetData(database.ExtraDefine.Int.Game_PlayerProp_StaminaRecoveryInterval);
        return new StaminaModuleProp("stamina", capacity, capacity, maximum, 1, interval, now);
    }

    (int Amount, long RecoveredAt) Settled()
    {
        var record = player.Stamina.Value;
        if (record.amount >= record.capacity || record.recover_interval <= 0) return (record.amount, now);

        long points = Math.Max(0, now + ShownEarly - record.latest_recovered_at) / record.recover_interval;
        return record.amount + points >= record.capacity
            ? (record.capacity, now)
            : (record.amount + (int)points, record.latest_recovered_at + points * record.recover_interval);
    }
}
