using kvo.api;

namespace kvo.client.player;

/// <summary>How many days of a login bonus sheet are stamped.</summary>
public sealed class LoginBonusStatus(LoginBonus record)
{
    public int sheet_id = record.sheet_id;
    public int progress = record.progress;

    /// <summary>How many days were stamped before today's login.</summary>
    public int prev_progress = record.prev_progress;
    public long stamp_at = record.stamp_at;
}
