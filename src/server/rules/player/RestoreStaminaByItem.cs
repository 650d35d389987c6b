/*
 * Turns stamina potions into points. The potion and the room are checked before the purse is
 * touched, so no potions are taken for stamina that doesn't fit.
 */
using kvo.api;
using kvo.database;

namespace kvo.server.rules.player;

sealed class RestoreStaminaByItem : Rule<KvoRestoreStaminaByItemRequest, RestoreStaminaByItemResponse200Data>
{
    protected override RestoreStaminaByItemResponse200Data Answer(KvoRestoreStaminaByItemRequest request, Call call)
    {
        if (request.num < 1) throw Refusal.Invalid("there is nothing to restore");
        if (call.Data.Wallets.GetData("potion", request.name ?? "") is not { potion_type: "stamina" } potion)
            throw Refusal.Invalid($"{request.name} restores no stamina");

        long points = (long)request.num * PointsOf(potion, call.Player.Stamina.Value.capacity);
        if (!call.Stamina.Fits(points)) throw Refusal.Because("EXCESSIVE_STAMINA");
        if (!call.Purse.TryTake(potion.GetRid(), request.num)) throw Refusal.Invalid("there aren't enough potions");

        call.Stamina.Add((int)points);
        return new RestoreStaminaByItemResponse200Data(new RestoreStaminaByItemResponse200DataData(0));
    }

    /// <summary>
    /// Type "P" is a percentage of the capacity, rounded down for each potion: 50 percent of 125
    /// gives 62, and two potions give 124. With other types the value is the number of points.
    /// </summary>
    static int PointsOf(cWalletTemplate potion, int capacity) =>
        potion.potion_eff_type == "P" ? capacity * potion.potion_eff_val / 100 : potion.potion_eff_val;
}
