/*
 * Checks that the stamina fits before it takes the stones, and adds the points last, so a refusal
 * comes before any stones are taken.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.player;

/// <summary>Sells stamina for stones, each time the whole amount that recovers by itself.</summary>
sealed class RestoreStaminaByCoin : Rule<KvoRestoreStaminaByCoinRequest, RestoreStaminaByCoinResponse200Data>
{
    protected override RestoreStaminaByCoinResponse200Data Answer(KvoRestoreStaminaByCoinRequest request, Call call)
    {
        if (request.num < 1) throw Refusal.Invalid("there is nothing to restore");

        // With a capacity of 120, a num of 2 makes 240 points. The product is a long because it
        // can exceed an int; the cast below relies on Fits having accepted it.
        long points = (long)request.num * call.Player.Stamina.Value.capacity;
        if (!call.Stamina.Fits(points)) throw Refusal.Because("EXCESSIVE_STAMINA");

        int price = request.num * call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_StaminaPrice);
        if (!call.Purse.TryTake(Resources.Stone, price)) throw Refusal.Invalid("there aren't enough stones");

        call.Stamina.Add((int)points);
        return new RestoreStaminaByCoinResponse200Data(new RestoreStaminaByCoinResponse200DataData(0));
    }
}
