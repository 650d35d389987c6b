using kvo.api;

namespace ServerData;

/// <summary>Something that a battle may drop.</summary>
public sealed class DropItemData(QuestGameDropItem dropItem)
{
    public int slot = dropItem.slot;
    public ItemData item = new(dropItem.item!);
}
