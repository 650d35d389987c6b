using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.missions;

/// <summary>
/// Counts the progress of missions. Rules only report events; every category with a counter of that name counts them
/// by itself.
/// </summary>
public sealed class MissionBoard(Call call)
{
    /// <summary>The states of a mission in its record.</summary>
    const int InProgress = 0, Achieved = 1, Received = 2;

    public void Count(string name, int by = 1) => ForEachCounter(name, value => value + by);

    /// <summary>Reports values that are reached and not added up, such as the highest level.</summary>
    public void Reach(string name, int reached) => ForEachCounter(name, value => Math.Max(value, reached));

    public IEnumerable<cMissionData> Open(eMissionType category) =>
        call.Data.Missions.table.Where(mission => mission.category == (int)category && IsOpen(mission));

    /// <summary>
    /// The state of a mission today. Daily missions are open again after a day, and missions of a festival when it
    /// comes back.
    /// </summary>
    public MissionRecord StateOf(cMissionData mission)
    {
        if (call.Player.Missions.Find(mission.id) is { } known
            && IsCurrent(mission, ExpiryOf(mission, TimeOf(known))))
            return known;
        return new MissionRecord(mission.id, InProgress, call.Now, 0);
    }

    /// <summary>
    /// Marks the reward of a mission as received; false if there is none to receive. It may be one of yesterday, if the
    /// day has ended while the request was on its way.
    /// </summary>
    public bool TryReceive(cMissionData mission)
    {
        if (call.Player.Missions.Find(mission.id) is not { status: Achieved } known
            || !call.TimesOfDecision.Any(time => ExpiryOf(mission, time) == ExpiryOf(mission, TimeOf(known))))
            return false;

        // The record keeps its time, so that yesterday's reward doesn't count for today.
        call.Player.Missions.Change(mission.id).status = Received;
        return true;
    }

    /// <summary>
    /// The missions of festivals that ended before the player took their rewards. Each is returned only once.
    /// </summary>
    public IReadOnlyList<cMissionData> TakeForgotten()
    {
        var forgotten = call.Data.Missions.table.Where(mission => mission.endDate != ""
            && call.Player.Missions.Find(mission.id) is { status: Achieved }
            && !(IsOpen(mission) && StateOf(mission).status == Achieved)).ToList();
        foreach (var mission in forgotten) call.Player.Missions.Change(mission.id).status = Received;
        return forgotten;
    }

    public IEnumerable<MissionCounter> CountersOf(eMissionType category) =>
        call.Player.Counters.Where(counter => counter.name!.StartsWith($"{(int)category}.")).Select(Today);

    /// <summary>
    /// Lets the missions that are complete now count as achieved, which may complete others.
    /// </summary>
    public void MarkAchieved()
    {
        bool isSettled;
        do
        {
            isSettled = true;
            foreach (var mission in call.Data.Missions.table)
            {
                if (StateOf(mission).status != InProgress || Progress(mission) < mission.Count || !IsOpen(mission))
                    continue;

                call.Player.Missions.Put(new MissionRecord(mission.id, Achieved, call.Now, call.Now));
                CountDone(mission);
                isSettled = false;
            }
        }
        while (!isSettled);
    }

    bool IsOpen(cMissionData mission) => GameCalendar.IsInTerm(call.GameTime, mission.startDate, mission.endDate);

    void CountDone(cMissionData mission)
    {
        string? name = (eMissionType)mission.category switch
        {
            eMissionType.Daily => "daily_done",
            eMissionType.Weekly => "weekly_done",
            eMissionType.BeginnerPanel => $"panel_{mission.category_collective}",
            _ => null,
        };
        if (name is not null && name != mission.counterName) Count(name);
    }

    int Progress(cMissionData mission)
    {
        if (mission.counterName != "")
            return call.Player.Counters.Find(mission.CounterFullName) is { } counter ? Today(counter).val : 0;

        int target = int.TryParse(mission.target, out int number) ? number : 0;
        return (MissionConditionType)mission.condition switch
        {
            MissionConditionType.QuestClear => call.Player.Quests.Find(target)?.wins > 0 ? 1 : 0,
            MissionConditionType.PlayerRank => call.Player.Experience.Value.level,
            MissionConditionType.BomSkilLevel =>
                call.Player.SupportUnits.Where(supportUnit => supportUnit.card_id == target)
                    .Max(supportUnit => (int?)supportUnit.exskill_lv) ?? 0,
            MissionConditionType.JobSystemMaxLevel =>
                call.Player.Units.Where(unit => JobOf(unit) == target).Max(unit => (int?)unit.r_unit_lv) ?? 0,
            MissionConditionType.EndlessChallengeBestSubjugation =>
                call.Player.Quests.Find(target)?.ec_best_score >= mission.count ? 1 : 0,
            _ => 0,
        };
    }

    int? JobOf(PlayerUnit unit) =>
        call.Data.UnitCards.TryGetValue(unit.card_id, out var card) ? call.Data.JobOf(card) : null;

    void ForEachCounter(string name, Func<int, int> change)
    {
        // A battle that ends after its festival must not count for the next one.
        foreach (var mission in call.Data.Missions.table
            .Where(mission => mission.counterName == name && IsOpen(mission))
            .DistinctBy(static mission => mission.category))
        {
            var counter = call.Player.Counters.Find(mission.CounterFullName) is { } known
                ? Today(known) : new MissionCounter(mission.CounterFullName, 0, ExpiryOf(mission, call.GameTime));
            int value = change(counter.val);
            if (value == counter.val) continue;

            counter.val = value;
            call.Player.Counters.Put(counter);
        }
    }

    MissionCounter Today(MissionCounter counter)
    {
        var mission = call.Data.Missions.table.FirstOrDefault(mission => mission.CounterFullName == counter.name);
        return mission is null || IsCurrent(mission, counter.expired_at)
            ? counter : new MissionCounter(counter.name, 0, ExpiryOf(mission, call.GameTime));
    }

    /// <summary>
    /// Whether a counter with this end is still valid. One from a clock that was ahead ends too late and isn't valid
    /// either.
    /// </summary>
    bool IsCurrent(cMissionData mission, long expiry) => expiry == ExpiryOf(mission, call.GameTime);

    static DateTime TimeOf(MissionRecord record) => GameCalendar.ToGameTime(record.updated_at);

    /// <summary>The moment at which an event of the given time stops counting, in unix seconds; 0 for never.</summary>
    static long ExpiryOf(cMissionData mission, DateTime happenedAt) => (eMissionType)mission.category switch
    {
        eMissionType.Daily => GameCalendar.ToUnixSeconds(GameCalendar.NextDay(happenedAt)),
        eMissionType.Weekly => GameCalendar.ToUnixSeconds(GameCalendar.NextWeek(happenedAt, DayOfWeek.Sunday)),
        _ => GameCalendar.TermAt(happenedAt, mission.startDate, mission.endDate).End is { } end
            ? GameCalendar.ToUnixSeconds(end) : 0,
    };
}
