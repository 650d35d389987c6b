using kvo.api;
using kvo.database;
using kvo.server.data;

namespace kvo.server.players;

/// <summary>
/// Makes gear from its parts. No screen has a button for that, so it happens automatically, as far as the player's
/// present units could use it.
/// </summary>
public sealed class GearMaker(PlayerState player, GameData data, Purse purse)
{
    public void MakeMissing()
    {
        if (!player.Items.Changed.Any() && !player.Units.Changed.Any()) return;

        foreach (var wanted in player.Units.SelectMany(EmptySlots).GroupBy(item => item))
        {
            if (data.Equipment.GetData(wanted.Key) is not { smelting_cost_1: not "" } gear) continue;

            while (purse.Count(gear.item_id) < wanted.Count()
                && purse.TryTake(gear.smelting_cost_1, gear.smelting_count_1))
                purse.Add(gear.item_id, 1);
        }
    }

    IEnumerable<string> EmptySlots(PlayerUnit unit)
    {
        if (data.PatternOf(unit) is not { } pattern) yield break;

        for (int slot = 0; slot < cEquipmentRankPattern.PatternCount; slot++)
        {
            if (unit.gear_set!.Get(slot) == 0) yield return pattern.pattern[slot];
        }
    }
}
