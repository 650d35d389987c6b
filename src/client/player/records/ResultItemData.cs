using kvo.api;

namespace ServerData;

/// <summary>A reward. A part of it may have been sent to the present box.</summary>
public sealed class ResultItemData(ResourceDeliverResult item) : ItemData(item)
{
    public int inbox = item.inbox;
}
