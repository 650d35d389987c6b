using kvo.api;
using kvo.server.accounts;
using kvo.server.players;
using kvo.server.quests;

namespace kvo.server.rules.quests;

/// <summary>
/// Begins a quest. Its drops are decided now; the battle only reports which were found. A quest that was never ended,
/// because the player gave up or the connection was lost, is replaced.
/// </summary>
sealed class StartQuest : Rule<KvoStartQuestRequest, StartQuestResponse200Data>
{
    protected override StartQuestResponse200Data Answer(KvoStartQuestRequest request, Call call)
    {
        var quest = call.FindQuest(request.quest_id);
        var statement = request.statement ?? throw Refusal.Because("MISSING_STATEMENT");
        var team = call.UnitsOf(statement.use_deck?.section, statement.use_deck?.no ?? 0);
        if (team.Length == 0) throw Refusal.Because("INVALID_STATEMENT");

        // The lender may have deleted the account since the player chose the unit. The battle takes place all the same.
        string rental = statement.rental_unit ?? "";
        if (call.Neighbours.Find(rental, call.Player.Code) is null) rental = "";

        int[] menus = statement.t_menus ?? [];
        if (call.Data.TrainingMenus.GetData(menus).Count(menu => menu.quest_id == quest.id) != menus.Distinct().Count())
            throw Refusal.Because("INVALID_STATEMENT");

        var gate = new QuestGate(call, quest);
        gate.Check();
        var cost = gate.Pay();
        var record = call.Quests.RecordOf(quest);
        record.tries++;

        foreach (var old in call.Player.QuestRuns.ToList()) call.Player.QuestRuns.Remove(old.Txid);
        var run = call.Player.QuestRuns.Put(new QuestRun
        {
            Txid = RandomText.Secret(),
            Quest = quest.id,
            Units = [.. team.Select(unit => unit.instance_id)],
            StartedAt = call.Now,
            Wins = record.wins,
            Cost = cost.val,
            IsUnderWay = true,
            Drops = [.. call.Quests.Drawn(quest.droptable.Rewards)
                .Select(drop => new QuestDrop { Rid = drop.Id(), Count = (int)drop.Count })],
            Abilities = [.. new SubSkillPrizes(call, quest).Draw().Select(prize => prize.rid!)],
            Menus = menus,
            Rental = rental,
        });
        return new StartQuestResponse200Data(
            run.Txid, [cost], [], [.. run.Drops.Select((drop, slot) => new QuestGameDropItem(slot, drop.Order))],
            [.. run.Abilities.Select(rid => new ResourceOrder(rid, 1))]);
    }
}
