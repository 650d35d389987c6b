/*
 * Answer finds the run by its txid and returns the stored reply if there is one. Otherwise it
 * checks the reported outcome against the run, lets Win count the victory and give the rewards,
 * and stores the reply in run.Result. That text marks the run as ended, so it must be set once
 * rewards are given. A defeat gets an empty report.
 */
using System.Text;
using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.quests;

namespace kvo.server.rules.quests;

/// <summary>Ends a quest and gives its rewards, once. If the end is reported again, the reply is the same.</summary>
sealed class EndQuest : Rule<KvoEndQuestRequest, EndQuestResponse200Data>
{
    const int PointsForBorrowing = 10;

    protected override EndQuestResponse200Data Answer(KvoEndQuestRequest request, Call call)
    {
        if (!call.Player.QuestRuns.Has(request.txid ?? "")) throw Refusal.Because("INVALID_QUEST");

        var run = call.Player.QuestRuns.Change(request.txid!);
        if (run.Result != "") return KvoSerializer.Deserialize<EndQuestResponse200Data>(run.Result)!;

        var outcome = request.statement ?? throw Refusal.Because("MISSING_STATEMENT");
        // These are slots in run.Drops, not rewards: with 4 drops, 0 to 3 are valid. What a slot
        // holds comes from the run. Distinct keeps a slot that is named twice from being given
        // twice.
        int[] loot = [.. (outcome.loot_list ?? []).Distinct()];
        if (outcome.rating is < 0 or > cQuestData.MostStars || outcome.ec_score < 0
            || loot.Any(slot => slot < 0 || slot >= run.Drops.Length))
            throw Refusal.Because("INVALID_STATEMENT");

        var quest = call.FindQuest(run.Quest);
        // A battle without end never ends as a defeat, also if nobody fights. It is won when a boss was calmed.
        bool isWon = request.ResultIs() == EndQuestRequest.EnumResult.COMPLETE
            && (!quest.isEndless || outcome.ec_score > 0);
        var report = isWon ? Win(call, quest, run, outcome, loot)
            : new EndQuestResponse200DataReport(new(0, 0, 0, 0), [], [], [], [], []);
        // The score of an endless quest is entered whatever the result, so this stands outside
        // Win.
        if (quest.isEndless) EnterScore(call.Quests.RecordOf(quest), outcome.ec_score);

        var result = new EndQuestResponse200Data(quest.id, request.result, [], report);
        run.Result = Encoding.UTF8.GetString(KvoSerializer.Serialize(result));
        run.IsUnderWay = false;
        return result;
    }

    static EndQuestResponse200DataReport Win(Call call, cQuestData quest, QuestRun run,
        EndQuestRequestStatement outcome, int[] loot)
    {
        var record = call.Quests.RecordOf(quest);
        // A battle that ends after its festival belongs to it, and must not count for the next one.
        bool isLate = call.Quests.IsCountedAnew(quest, since: GameCalendar.ToGameTime(run.StartedAt));
        // Win counts on the record, so a late run first gets back the wins that were stored with
        // it. CountAnew follows at once, before anything else uses the record.
        if (isLate) record.wins = run.Wins;
        var won = call.Quests.Win(quest, outcome.rating, call.UnitsOf(run));
        if (isLate) call.Quests.CountAnew(quest);
        ResourceOrder[] looted = [.. loot.Select(slot => call.Quests.Give(run.Drops[slot].Order))];
        ResourceOrder[] abilities = [.. run.Abilities.Select(rid => call.Quests.Give(new ResourceOrder(rid, 1)))];

        call.Tutorial.WinQuest(quest.id);

        new SubSkillPrizes(call, quest).Enter(record, abilities);
        // Union keeps a menu that was cleared before from being listed twice.
        record.t_cleared_menus = [.. record.t_cleared_menus!.Union(run.Menus)];
        // The ranks of this run's menus are added up, and only the best sum stays: ranks 2 and 3
        // make 5, which replaces a 4 but not a 6.
        record.t_best_rank =
            Math.Max(record.t_best_rank, call.Data.TrainingMenus.GetData(run.Menus).Sum(menu => menu.rank));
        // Only a victory reaches this, so a lost run with a rental brings neither the mission
        // count nor the points.
        if (run.Rental != "")
        {
            call.Missions.Count("rental");
            call.Delivery.Give(Resources.FriendPoints, PointsForBorrowing);
        }
        return new EndQuestResponse200DataReport(new(quest.playerExp, quest.unitExp, 0, quest.gold), won.First,
            won.AllStars, won.Clear, looted, abilities);
    }

    /// <summary>
    /// Expects a score that isn't negative, which Answer has checked. The total is added as a long
    /// and stops at int.MaxValue, because an int would wrap round to a negative number.
    /// </summary>
    static void EnterScore(QuestRecord record, int score)
    {
        record.ec_best_score = Math.Max(record.ec_best_score, score);
        record.ec_total_score = (int)Math.Min(int.MaxValue, (long)record.ec_total_score + score);
    }
}
