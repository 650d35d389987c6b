using kvo.api;

namespace ServerData;

/// <summary>A unit that was drawn.</summary>
public sealed class ItemDataUnit : ItemData
{
    public int level;

    /// <summary>The player had it already.</summary>
    public bool isDup;

    /// <summary>What came instead.</summary>
    public List<ItemData> dupItems = [];

    public ItemDataUnit() { }

    public ItemDataUnit(ResourceDeliverResult item) : base(item) { }
}
