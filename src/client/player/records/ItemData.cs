/*
 * Pairs a resource id with a number. Both constructors for server messages go through the main one
 * and turn a missing id into empty text.
 */
using kvo.api;

namespace ServerData;

/// <summary>A resource and its number.</summary>
public class ItemData
{
    public string rid = "";
    public long count;

    public ItemData() { }

    public ItemData(string rid, long count) => (this.rid, this.count) = (rid, count);

    public ItemData(ResourceOrder item) : this(item.rid ?? "", item.val) { }

    public ItemData(ResourceDeliverResult item) : this(item.rid ?? "", item.val) { }
}
