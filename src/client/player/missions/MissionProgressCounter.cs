/*
 * Holds one progress value and its optional expiry; Update replaces both but not the Id, so
 * callers match Ids first.
 */
namespace kvo.client.player;

/// <summary>A counter that several missions can use.</summary>
public sealed class MissionProgressCounter(string id, int progress, DateTime? expiredAt)
{
    public string Id => id;
    public int Progress { get; set; } = progress;
    public DateTime? ExpiredAt { get; set; } = expiredAt;

    public void Update(MissionProgressCounter other) => (Progress, ExpiredAt) = (other.Progress, other.ExpiredAt);
}
