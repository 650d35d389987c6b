using kvo.api;

namespace ServerData;

/// <summary>A unit that was drawn.</summary>
public sealed class ItemDataUnit : ItemData
{
    public int level;

    /// <summary>Whether the player had the unit already.</summary>
    public bool isDup;

    /// <summary>The things that came instead of it.</summary>
    public List<ItemData> dupItems = [];

    public ItemDataUnit() { }

    public ItemDataUnit(ResourceDeliverResult item) : base(item) { }
}
