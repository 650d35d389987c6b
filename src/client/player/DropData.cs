using ServerData;

namespace kvo.client.player;

/// <summary>What can be found in the present battle, and what has been found.</summary>
public sealed class DropData
{
    public sealed class Table(DropItemData dropData)
    {
        public DropItemData DropData => dropData;
        public bool IsDrop { get; set; }
    }

    Table[] m_determinateDropItemArray = [];

    /// <summary>Called at the beginning of a battle, with the treasures that the server has chosen for it.</summary>
    public void SetDropItems(IEnumerable<DropItemData> items) =>
        m_determinateDropItemArray = [.. items.Select(static item => new Table(item))];

    public bool AddDropItem(string itemId)
    {
        if (Array.Find(m_determinateDropItemArray,
            row => !row.IsDrop && cWalletManager.IsSameResource(row.DropData.item.rid, itemId)) is not { } found)
            return false;

        found.IsDrop = true;
        return true;
    }

    /// <summary>Forgets what was found, because the battle begins again.</summary>
    public void ReturnDropItems()
    {
        foreach (var row in m_determinateDropItemArray) row.IsDrop = false;
    }

    public void ClearDropItem() => m_determinateDropItemArray = [];
    public DropItemData[] GetDropItemArray() =>
        [.. m_determinateDropItemArray.Where(static row => row.IsDrop).Select(static row => row.DropData)];
    public int GetDropItemCount() => m_determinateDropItemArray.Count(static row => row.IsDrop);
}
