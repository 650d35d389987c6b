/*
 * Joins category and name to an id such as "wallet.sel_ticket.ssr", which
 * ShopDataBase.WherePriceRid splits again.
 */
namespace ServerData;

public sealed class PlayerWallet(string rid, long count)
{
    public string rid = rid;
    public long count = count;

    public PlayerWallet(kvo.api.PlayerWallet wallet) : this($"wallet.{wallet.category}.{wallet.name}", wallet.val) { }
}
