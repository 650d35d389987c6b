/*
 * Raises the rank of a unit by one. The next job and its cost have to exist, then level and gear
 * are checked, and the cost is taken last, so that an earlier refusal costs nothing. The worn set
 * then moves to the history and an empty one takes its place.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>
/// Changes the class of a unit at its highest level with all gear of the class. The gear is used up.
/// </summary>
sealed class ChangeClass : Rule<KvoUpgradeUnitRequest, UpgradeUnitResponse200Data>
{
    protected override UpgradeUnitResponse200Data Answer(KvoUpgradeUnitRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        var card = call.Data.UnitCards[unit.card_id];
        // Jobs of a class are numbered in a row: for classId 100 and rank 1 the next is 102.
        if (call.Data.Jobs.GetData(card.classId + unit.rank + 1) is null
            || call.Data.ClassChangeCosts.GetData(card.rarityId, unit.rank + 1) is not { } cost)
            throw Refusal.Because("THERE_NO_UPGRADE");
        if (unit.r_unit_lv < call.Units.MaxLevel(unit) || !WearsAll(call, unit))
            throw Refusal.Because("CONDITIONS_VIOLATION");
        if (!call.Purse.TryTake(cost.cost_resource, cost.cost_num)) throw Refusal.Because("NOT_ENOUGH_COST");

        unit.rank++;
        // The old set has to be kept before the next line replaces it.
        unit.gear_history = [.. unit.gear_history ?? [], unit.gear_set!];
        unit.gear_set = new GearSet();
        call.Missions.Count("class_change");
        return new UpgradeUnitResponse200Data(unit);
    }

    /// <summary>
    /// Slots hold equipment ids while the pattern names items, so each id is looked up first.
    /// Without a pattern the answer is false.
    /// </summary>
    static bool WearsAll(Call call, PlayerUnit unit) => call.Data.PatternOf(unit) is { } pattern
        && Enumerable.Range(0, cEquipmentRankPattern.PatternCount)
            .All(slot => call.Data.Equipment.GetData(unit.gear_set!.Get(slot))?.item_id == pattern.pattern[slot]);
}
