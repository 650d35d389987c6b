using kvo.api;
using ServerData;

namespace kvo.client.player;

/// <summary>A present that waits in a box, or was received.</summary>
public sealed class PresentItem
{
    public string inbox = "";

    /// <summary>The number of the present within its box.</summary>
    public int no;
    public string message = "";
    public SelectCountData reward = new();
    public string[] tags = [];
    public DateTime? receive_at;
    public DateTime? expire_at;

    /// <summary>The moment at which the player has received it; null while it waits.</summary>
    public DateTime? open_at;

    public PresentItem() { }

    public PresentItem(MessageItem item)
    {
        inbox = item.inbox ?? "";
        no = item.no;
        message = item.message ?? "";
        reward = new SelectCountData { index = item.no, rid = item.reward?.rid ?? "", count = item.reward?.val ?? 0 };
        tags = item.tags ?? [];
        receive_at = ClientTime.FromWire(item.receive_at);
        expire_at = ClientTime.FromWire(item.expire_at);
    }

    public string RewardRid => reward.rid;
    public bool IsSelectTicket => cWalletManager.IsUnitSelectTicket(RewardRid);
    public bool IsLootBox => cWalletManager.IsLootBox(RewardRid);
}

/// <summary>A present that the server refused to hand out.</summary>
public sealed record PlayerPresentReject(string boxName, int id, string reason);
