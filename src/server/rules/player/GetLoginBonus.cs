using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.player;

/// <summary>
/// Stamps each open sheet once a day. The reward waits in the present box; the client shows the sheets that were
/// stamped.
/// </summary>
sealed class GetLoginBonus : Rule<KvoGetLoginBonusRequest, GetLoginBonusResponse200Data>
{
    const string Beginner = "beginner";
    const string Thanks = "ユニットを貸したお礼です";
    const int PointsForLending = 10;

    protected override GetLoginBonusResponse200Data Answer(KvoGetLoginBonusRequest request, Call call)
    {
        call.Tutorial.GetLoginBonus();
        // A new day counts as a login of everybody, also while the game stays open.
        call.Player.Record.Change().LoginAt = call.Now;
        call.Neighbours.MoveIn(call.Now);
        ThankForLentUnits(call);
        var running = call.Data.LoginSheets.table.Where(
            sheet => GameCalendar.IsInTerm(call.GameTime, sheet.start_dt, sheet.end_dt));
        return new GetLoginBonusResponse200Data([.. running.Select(sheet => Stamp(call, sheet)).OfType<LoginBonus>()]);
    }

    /// <summary>Rewards the player for lent units, once a day before the first stamp.</summary>
    static void ThankForLentUnits(Call call)
    {
        int lent = call.Player.Record.Value.LentUnits.Count(static unit => unit != 0);
        bool hasStamp = call.Player.LoginSheets.Any(sheet => IsStampedToday(sheet, call));
        if (lent > 0 && !hasStamp) call.Delivery.Post(Resources.FriendPoints, lent * PointsForLending, Thanks);
    }

    /// <summary>Stamps a sheet; null for a sheet for new players that is complete.</summary>
    static LoginBonus? Stamp(Call call, cLoginBonus sheet)
    {
        var days = call.Data.LoginDays.GetCellList(sheet.table_id).dayData;
        var known = call.Player.LoginSheets.Find(sheet.id);
        if (known is not null && IsStampedToday(known, call))
            return new LoginBonus(sheet.id, known.progress, known.progress, known.stamp_at);

        int before = known?.progress ?? 0;
        if (before >= days.Length)
        {
            if (sheet.category == Beginner || days.Length == 0) return null;
            before = 0; // a new sheet
        }

        var today = call.Player.LoginSheets.Put(new LoginBonus(sheet.id, before + 1, before, call.Now));
        call.Delivery.Post(days[before].rewards.Rewards, "", $"loginbonus.stamp_reward:{sheet.id}");
        return today;
    }

    static bool IsStampedToday(LoginBonus sheet, Call call) =>
        GameCalendar.DayOf(GameCalendar.ToGameTime(sheet.stamp_at)) == GameCalendar.DayOf(call.GameTime);
}
