/*
 * Finds the growth steps of a festival that the player's stars reach and that aren't recorded yet,
 * and applies them one by one. Grow records a step, then raises the unit's awakening points, gives
 * a skill key or hands out fruit. The reply lists the new steps and what was given instead.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.events;

/// <summary>
/// Lets a festival's unit grow by the stars that were won there. Each step is reported once; the player gets fruit for
/// steps that the unit can't use.
/// </summary>
sealed class ConfirmGrowth : Rule<KvoConfirmGrowCharaRequest, ConfirmGrowCharaResponse200Data>
{
    const string AwakeningPoint = "1", SkillKeyKind = "2";

    protected override ConfirmGrowCharaResponse200Data Answer(KvoConfirmGrowCharaRequest request, Call call)
    {
        var running = call.Data.Events.GetData(request.event_id) ?? throw Refusal.Because("INVALID_EVENT_ID");
        var festival = new Festival(call, running);
        if (!festival.IsOpen) throw Refusal.Because("OUT_OF_SCHEDULE");

        int stars = festival.Stars;
        // The list has to be fixed here: Grow records each step, so a lazy query run again for the
        // reply would no longer find them.
        var steps = call.Data.Growth.table.Where(step => step.event_id == running.id && step.star_count <= stars
            && !call.Player.Growth.Has(step.id)).ToList();
        ResourceOrder[] instead = [.. steps.Select(step => Grow(call, step)).OfType<ResourceOrder>()];
        return new ConfirmGrowCharaResponse200Data([.. steps.Select(step => step.id)], instead);
    }

    /// <returns>What the player got instead, if anything.</returns>
    static ResourceOrder? Grow(Call call, EventCharacterGrowthData step)
    {
        call.Player.Growth.Put(new ReachedGrowth { Id = step.id, At = call.Now });
        var unit = call.Units.OfCard(step.card_id);
        // A missing unit makes the comparison false, so an awakening step turns into fruit. So
        // does one that would pass the cap: 8 points and a step of 3 with a cap of 10 leave the
        // points at 8. A skill key is given even without the unit, but not if the unit has its
        // flag already.
        if (step.category == AwakeningPoint && unit?.upa!.all_pt + step.value <= call.Units.AwakeningCap)
            call.Player.Units.Change(unit!.instance_id).upa!.all_pt += step.value;
        else if (step.category == SkillKeyKind && (unit is null || (unit.flags & SkillKey.FlagOf(2)) == 0))
            call.Delivery.Give($"item.exskill_key.{step.card_id}-2", 1);
        else
        {
            string rarity = call.Data.Rarities[call.Data.UnitCards[step.card_id].rarityId].idName.ToLowerInvariant();
            return call.Quests.Give(new ResourceOrder($"item.spapp.{rarity}", Math.Max(1, step.value)));
        }
        return null;
    }
}
