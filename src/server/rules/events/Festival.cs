using kvo.database;

namespace kvo.server.rules.events;

/// <summary>A festival for the player who sends the request. Permanent ones always stay open.</summary>
sealed class Festival(Call call, cEventData row)
{
    public bool IsOld => call.Data.SubStories.HasEvent(row.id);

    public bool IsOpen => IsOld || call.IsInTerm(row.open_time, row.close_time);

    public int Stars =>
        call.Player.Quests.Where(record => call.Data.Quests.GetData(record.quest_id)?.Chapter == row.chapter)
            .Sum(record => record.record_rating);

    /// <summary>
    /// Whether a festival still has awakening points for a unit, so that it can't get any elsewhere. Only festivals
    /// that end for good hold their unit back until then. The client checks the same.
    /// </summary>
    public static bool Awakens(Call call, int card)
    {
        if (call.Data.Growth.table.Where(step => step.card_id == card).MaxBy(step => step.star_count) is not { } last)
            return false;

        if (call.Data.Events.GetData(last.event_id) is not { } row) return false;

        var festival = new Festival(call, row);
        return festival.IsOld ? festival.Stars < last.star_count
            : GameCalendar.IsLastEnd(row.close_time)
                && call.TimesOfDecision.All(time => GameCalendar.IsInTerm(time, row.open_time, row.close_time));
    }
}
