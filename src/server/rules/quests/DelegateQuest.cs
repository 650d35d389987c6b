/*
 * Answer checks the number of runs, the team, the gate and the mastery before it takes anything.
 * It then takes the tickets, pays the quest's price, has the victories counted by Repeat and gives
 * loot, extra loot and sub-skill prizes. The report adds up the runs.
 */
using kvo.api;
using kvo.database;
using kvo.server.quests;

namespace kvo.server.rules.quests;

/// <summary>
/// Wins a quest several times at once without a battle, for players who have won it well enough. Each time costs a
/// ticket besides the usual price.
/// </summary>
sealed class DelegateQuest : Rule<KvoCycleExecQuestRequest, CycleExecQuestResponse200Data>
{
    const string Ticket = "wallet.ticket.quest_skip";

    protected override CycleExecQuestResponse200Data Answer(KvoCycleExecQuestRequest request, Call call)
    {
        var quest = call.FindQuest(request.quest_id);
        int times = request.num_of_exec;
        if (times < 1) throw Refusal.Because("INVALID_STATEMENT");
        if (times > WireLimits.QuestRunsAtOnce) throw Refusal.Because("TOO_LARGE_NUM_OF_CYCLE_EXEC");

        var statement = request.statement ?? throw Refusal.Because("MISSING_STATEMENT");
        var team = call.UnitsOf(statement.use_deck?.section, statement.use_deck?.no ?? 0);
        var gate = new QuestGate(call, quest);
        gate.Check(times);
        if (!IsMastered(call, quest)) throw Refusal.Because("NOT_QUALIFIED");
        // Tickets are taken before gate.Pay, so a lack of tickets refuses the request before the
        // quest's price is paid.
        if (!call.Purse.TryTake(Ticket, times)) throw Refusal.Because("NOT_ENOUGH_COST");

        var cost = gate.Pay(times);
        var prizes = new SubSkillPrizes(call, quest);
        var clear = call.Quests.Repeat(quest, team, times);
        // Each run draws from the drop table by itself, so three runs can bring three different
        // results, not one result times three.
        var loot =
            call.Quests.Give(Enumerable.Range(0, times).SelectMany(_ => call.Quests.Drawn(quest.droptable.Rewards)));
        // The delegate table comes on top of the usual drops, also with one draw for each run.
        var extra = call.Quests.Give(Enumerable.Range(0, times)
            .SelectMany(_ => call.Quests.Drawn(quest.delegatetable.Rewards)));
        var record = call.Quests.RecordOf(quest);
        record.tries += times;
        call.Missions.Count("delegate", times);
        List<ResourceOrder> abilities = [];
        for (int run = 0; run < times; run++)
        {
            var won = prizes.Draw();
            abilities.AddRange(won.Select(call.Quests.Give));
            // Each victory is stored before the next one, so that rewards that can be won only once aren't given
            // again.
            prizes.Enter(record, won);
        }
        // These are totals over the runs: 3 runs of a quest with 20 gold show 60.
        var regular = new CycleExecQuestResponse200DataReportRegularRewards(quest.playerExp * times,
            quest.unitExp * times, 0, quest.gold * times);
        return new CycleExecQuestResponse200Data(quest.id, times, [cost, new ResourceOrder(Ticket, times)],
            new CycleExecQuestResponse200DataReport(regular, clear, loot, extra, [.. abilities]));
    }

    /// <summary>
    /// A quest without a record isn't mastered. Otherwise the quest decides by its wins, its rating
    /// and whether there is training for its chapter.
    /// </summary>
    static bool IsMastered(Call call, cQuestData quest) => call.Player.Quests.Find(quest.id) is { } record
        && quest.IsMastered(record.wins, record.record_rating, call.Data.Events.HasTraining(quest.chapter));
}
