/*
 * Keeps an item's id and number; a missing id becomes empty text.
 */
using kvo.api;

namespace ServerData;

public sealed class PlayerItem(string rid, long count)
{
    public string rid = rid;
    public long count = count;

    public PlayerItem(ItemStack item) : this(item.id ?? "", item.val) { }
}
