using kvo.api;

namespace ServerData;

/// <summary>A reward of which a part may have gone to the present box.</summary>
public sealed class ResultItemData(ResourceDeliverResult item) : ItemData(item)
{
    public int inbox = item.inbox;
}
