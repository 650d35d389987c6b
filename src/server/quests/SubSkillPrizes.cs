/*
 * Finds the prize table that is due for a quest, works out the chances in it and draws one
 * ability. Draw picks from Odds, which builds on Table, and both depend on the hits that CountWon
 * reads. Draw stores nothing: the hits only rise when Enter gets this quest's record, so Enter has
 * to run before the next Draw.
 */
using kvo.api;
using kvo.database;
using kvo.server.gacha;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.quests;

/// <summary>
/// The abilities that a quest gives. When a table's only rare ability was won, another table replaces it.
/// </summary>
public sealed class SubSkillPrizes(Call call, cQuestData quest)
{
    public cSubSkillPrizeTable? Table
    {
        get
        {
            var table = call.Data.SubSkillPrizes.GetTable(quest.subSkillPrizeTableId);
            // Stops at the first table whose unique prize is still to be won, or that has none.
            // The last table stays even after its unique prize was won.
            while (table?.FindUniqueSubSkillPrize() is { } unique && CountWon(unique.subSkillId) > 0
                && table.GetNextTableId() is { } next)
                table = call.Data.SubSkillPrizes.GetTable(next);
            return table;
        }
    }

    /// <summary>Each prize that can still be won, with its chance from 0 to 1.</summary>
    public IReadOnlyList<(int SubSkill, double Chance)> Odds
    {
        get
        {
            if (Table is not { } table) return [];

            var weights = call.Data.SubSkillWeights.table.Where(prize => prize.tableId == table.Id)
                .ToDictionary(prize => prize.subSkillId, prize => (double)prize.weight);
            // A limitation below 1 means no limit; with 2, the prize drops out after the second
            // hit.
            cSubSkillPrizeData[] left =
                [.. table.Prizes.Where(prize => prize.limitation < 1 || CountWon(prize.subSkillId) < prize.limitation)];
            // Only the remaining prizes are summed, so weights of 50, 30 and 20 become 0.6 and 0.4
            // once the first is used up.
            double all = left.Sum(prize => weights.GetValueOrDefault(prize.subSkillId));
            return all <= 0
                ? []
                : [.. left.Select(prize => (prize.subSkillId, weights.GetValueOrDefault(prize.subSkillId) / all))];
        }
    }

    /// <summary>Draws one ability for a victory, if the quest has any.</summary>
    public ResourceOrder[] Draw() => Odds is { Count: > 0 } odds
        ? [new ResourceOrder(Resources.Ability(odds.Pick(call.Random, prize => prize.Chance).SubSkill), 1)] : [];

    public void Enter(QuestRecord record, IEnumerable<ResourceOrder> won)
    {
        foreach (var prize in won)
        {
            int id = Resources.NumberOf(prize.rid!);
            var known = record.subskills!.FirstOrDefault(skill => skill.id == id);
            // The new entry is put into the array and into known at once, so the hits added next
            // reach the record.
            if (known is null) record.subskills = [.. record.subskills!, known = new SubSkillRecord(id, 0, 0)];
            known.hit += prize.val;
        }
    }

    int CountWon(int subSkill) =>
        call.Player.Quests.Find(quest.id)?.subskills?.FirstOrDefault(skill => skill.id == subSkill)?.hit ?? 0;
}
