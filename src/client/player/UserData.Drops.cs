/*
 * Holds the items found in a battle in one DropData. Adding, returning and clearing announce
 * Param.DropCount so that followers read the new count; SetDropItems passes its items on without
 * an announcement.
 */
using ServerData;

namespace kvo.client.player;

public sealed partial class UserData
{
    readonly DropData m_dropData = new();

    public int DropCount => m_dropData.GetDropItemCount();

    public void SetDropItems(IEnumerable<DropItemData> items) => m_dropData.SetDropItems(items);

    public bool AddDropItem(string itemName)
    {
        // On false, followers hear nothing.
        if (!m_dropData.AddDropItem(itemName)) return false;

        Notify(Param.DropCount);
        return true;
    }

    /// <summary>Forgets what was found, because the same battle begins again.</summary>
    public void ReturnDropItems()
    {
        m_dropData.ReturnDropItems();
        Notify(Param.DropCount);
    }

    public void ClearDropItem()
    {
        m_dropData.ClearDropItem();
        Notify(Param.DropCount);
    }

    public DropItemData[] GetDropItemArray() => m_dropData.GetDropItemArray();
}
