namespace kvo.client.player;

/// <summary>A special offer of the shop, which a player can receive once.</summary>
public sealed class ShopSpecialFavorState(int no)
{
    public int No => no;
    public DateTime? StartAt { get; set; }
    public DateTime? EndAt { get; set; }
    public bool IsReceived { get; set; }
    public bool IsAcceptable { get; set; } = true;
    public bool IsInPeriod => ClientTime.IsInRange(StartAt, EndAt);
}
