/*
 * Sells one awakening point for one unit. The offer and the unit are checked first, then the sale
 * period, the remaining count and the cap of the unit. Payment comes last, so a refusal for any of
 * the earlier reasons costs the player nothing.
 */
using kvo.api;
using kvo.server.rules.events;
using kvo.server.shop;

namespace kvo.server.rules.shop;

/// <summary>Turns a fruit into one awakening point, for a unit with the rarity and the job of the offer.</summary>
sealed class BuyAwakening : Rule<KvoExchangeUnitAwakingPtRequest, ExchangeUnitAwakingPtResponse200Data>
{
    protected override ExchangeUnitAwakingPtResponse200Data Answer(KvoExchangeUnitAwakingPtRequest request, Call call)
    {
        if (call.Data.Shop.GetData(request.shop_id) is not { IsAwakePoint: true } row)
            throw Refusal.Invalid($"there are no goods {request.shop_id}");
        if (call.Player.Units.Find(request.instance_id) is not { } unit || !Fits(call, row.id, unit))
            throw Refusal.Because("INVALID_TARGET");

        var goods = new Goods(call, row);
        if (!goods.IsOnSale) throw Refusal.Because("OUT_OF_SCHEDULE");
        if (goods.Left < 1) throw Refusal.Because("LIMIT_OVER_OF_EXCHANGE_COUNT");
        if (unit.upa!.all_pt >= call.Units.AwakeningCap) throw Refusal.Because("TARGET_IS_REACHED_LIMIT");
        if (!goods.TryPay(1)) throw Refusal.Because("NOT_ENOUGH_CURRENCY");

        // Only all_pt grows. AwakenUnit compares used_pt with it, so the new point can be spent
        // there.
        call.Player.Units.Change(unit.instance_id).upa!.all_pt++;
        return new ExchangeUnitAwakingPtResponse200Data(0);
    }

    /// <summary>
    /// The row for the card's rarity and job has to name this very offer; a missing row gives null,
    /// which matches no offer. Cards that Festival.Awakens claims don't fit either.
    /// </summary>
    static bool Fits(Call call, int shop, PlayerUnit unit)
    {
        var card = call.Data.UnitCards[unit.card_id];
        return call.Data.AwakeItems.GetData(card.rarityId, call.Data.JobOf(card))?.shop_id == shop
            && !Festival.Awakens(call, card.id);
    }
}
