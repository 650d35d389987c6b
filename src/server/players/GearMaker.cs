using kvo.api;
using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>
/// Makes gear from its parts. No screen has a button for that, so it happens automatically, as far as the player's
/// present units could use it.
/// </summary>
public sealed class GearMaker(Call call)
{
    public void MakeMissing()
    {
        var kinds =
            from item in call.Player.Units.SelectMany(EmptySlots)
            group item by item into wanted
            let gear = call.Data.Equipment.GetData(wanted.Key)
            where gear is { smelting_cost_1: not "" }
            select (Gear: gear, Wanted: wanted.Count());
        foreach (var material in kinds.GroupBy(static kind => kind.Gear.smelting_cost_1))
        {
            // One piece of each kind is made before the second one of any, and expensive ones are waited for. Otherwise
            // cheap gear for all units would use up what the player has collected for one of them. Cheap kinds come
            // first, as nobody understands why a piece isn't made when there is enough for it.
            while (material.Where(kind => call.Purse.Count(kind.Gear.item_id) < kind.Wanted)
                .Select(static kind => kind.Gear)
                .MinBy(gear => (call.Purse.Count(gear.item_id), gear.smelting_count_1)) is { } rarest
                && call.Purse.TryTake(rarest.smelting_cost_1, rarest.smelting_count_1))
                call.Purse.Add(rarest.item_id, 1);
        }
    }

    IEnumerable<string> EmptySlots(PlayerUnit unit)
    {
        if (call.Data.PatternOf(unit) is not { } pattern) yield break;

        for (int slot = 0; slot < cEquipmentRankPattern.PatternCount; slot++)
        {
            if (unit.gear_set!.Get(slot) == 0) yield return pattern.pattern[slot];
        }
    }
}
