using kvo.api;

namespace ServerData;

/// <summary>A unit that was drawn.</summary>
public sealed class ItemDataUnit : ItemData
{
    public int level;

    /// <summary>Whether the player had the unit before.</summary>
    public bool isDup;

    /// <summary>What the player got instead of a second unit.</summary>
    public List<ItemData> dupItems = [];

    public ItemDataUnit() { }

    public ItemDataUnit(ResourceDeliverResult item) : base(item) { }
}
