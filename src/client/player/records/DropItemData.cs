using kvo.api;

namespace ServerData;

/// <summary>Something that can be found in a battle.</summary>
public sealed class DropItemData(QuestGameDropItem dropItem)
{
    public int slot = dropItem.slot;
    public ItemData item = new(dropItem.item!);
}
