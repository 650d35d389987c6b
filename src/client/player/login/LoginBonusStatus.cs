using kvo.api;

namespace kvo.client.player;

/// <summary>How far a sheet of the login bonus is stamped.</summary>
public sealed class LoginBonusStatus(LoginBonus record)
{
    public int sheet_id = record.sheet_id;
    public int progress = record.progress;

    /// <summary>How far the sheet was before today's login.</summary>
    public int prev_progress = record.prev_progress;
    public long stamp_at = record.stamp_at;
}
