/*
 * Buys a quantity of one shop offer. All checks come before TryPay, which takes the price for the
 * whole quantity. Then each reward goes to the present box or straight to the player, as the row
 * says.
 */
using kvo.api;
using kvo.server.players;
using kvo.server.shop;

namespace kvo.server.rules.shop;

sealed class BuyGoods : Rule<KvoExchangeShopItemRequest, ExchangeShopItemResponse200Data>
{
    protected override ExchangeShopItemResponse200Data Answer(KvoExchangeShopItemRequest request, Call call)
    {
        var row = call.Data.Shop.GetData(request.shop_id)
            ?? throw Refusal.Invalid($"there are no goods {request.shop_id}");
        // A zero or negative quantity has to stop here, before it reaches TryPay and the
        // multiplication below.
        if (request.quantity is < 1 or > WireLimits.GoodsAtOnce)
            throw Refusal.Invalid($"{request.quantity} can't be bought at once");
        if (row.IsAwakePoint) throw Refusal.Invalid("awakening points are for one unit");

        var goods = new Goods(call, row);
        if (!goods.IsOnSale) throw Refusal.Invalid($"{row.id} isn't on sale");
        if (!goods.IsWorthBuying) throw Refusal.Invalid($"the player has {row.id} already");
        if (request.quantity > goods.Left) throw Refusal.Invalid($"there are no more of {row.id}");
        if (!goods.TryPay(request.quantity)) throw Refusal.Because("NOT_ENOUGH_CURRENCY");

        foreach (var reward in row.shopItems.Rewards)
        {
            // A reward of 5 bought 3 times gives 15. A result too big for an int throws instead of
            // wrapping to a wrong count.
            int count = checked((int)reward.Count * request.quantity);
            if (row.present_box) call.Delivery.Post(reward.Id(), count, "", $"shop.product:{row.id}");
            else call.Delivery.Give(reward.Id(), count);
        }
        return new ExchangeShopItemResponse200Data(0);
    }
}
