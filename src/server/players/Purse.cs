using kvo.api;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>Everything of which the player has a number: money, tickets, materials, equipment, abilities.</summary>
public sealed class Purse(Call call)
{
    const string Potion = "potion";

    public int Count(string rid) => rid == Resources.Stone
        ? Count(Resources.FreeStone) + Count(Resources.PaidStone)
        : call.Player.Wallets.Find(rid)?.val ?? call.Player.Items.Find(rid)?.val ?? 0;

    /// <summary>How many more of a thing there is room for.</summary>
    public int Room(string rid) => Math.Max(0, MostOf(rid) - Count(rid));

    /// <summary>How many of a thing the player can have at most.</summary>
    public int MostOf(string rid)
    {
        int cap = call.Data.Wallets.GetData(rid)?.val_cap ?? call.Data.Items.GetData(rid)?.val_cap
            ?? call.Data.Equipment.GetData(rid)?.val_cap ?? 0;
        return cap > 0 ? cap : int.MaxValue;
    }

    public void Add(string rid, int count)
    {
        if (rid == Resources.Stone) rid = Resources.FreeStone;
        Set(rid, Count(rid) + count);
    }

    /// <summary>
    /// Takes things away. False when there aren't enough; nothing is taken then. Used-up things stay with a count of
    /// 0, because the client would keep them otherwise.
    /// </summary>
    public bool TryTake(string rid, int count)
    {
        if (count < 0 || Count(rid) < count) return false;
        if (count == 0) return true;

        if (rid == Resources.Stone)
        {
            int given = Math.Min(count, Count(Resources.FreeStone));
            return TryTake(Resources.FreeStone, given) && TryTake(Resources.PaidStone, count - given);
        }
        Set(rid, Count(rid) - count);
        return true;
    }

    void Set(string rid, int count)
    {
        if (rid.Split('.') is ["wallet", var category, var name])
        {
            if (category == Potion) SendPotionsTogether();
            var wallet = call.Player.Wallets.Has(rid)
                ? call.Player.Wallets.Change(rid)
                : call.Player.Wallets.Put(new PlayerWallet(category, name, 0, 0, call.Now));
            wallet.val = count;
            wallet.revision++;
        }
        else if (call.Player.Items.Has(rid)) call.Player.Items.Change(rid).val = count;
        else call.Player.Items.Put(new ItemStack(rid, count));
    }

    /// <summary>
    /// The client shows potions in the order in which it has heard of them. If it heard only of the one that the player
    /// drinks, that one would stand in another place the next time.
    /// </summary>
    void SendPotionsTogether()
    {
        foreach (var potion in call.Player.Wallets.Where(static wallet => wallet.category == Potion))
            call.Player.Wallets.Change($"wallet.{potion.category}.{potion.name}");
    }
}
