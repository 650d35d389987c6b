using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>Turns materials into experience. The client shows no price, so there is none.</summary>
sealed class TrainUnit : Rule<KvoEnhanceUnitRequest, EnhanceUnitResponse200Data>
{
    protected override EnhanceUnitResponse200Data Answer(KvoEnhanceUnitRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        if (request.materials is not { Length: > 0 } materials) throw Refusal.Because("HAS_INVALID_MATERIAL");
        // A unit at the highest level of its class would only use the materials up.
        if (unit.r_unit_lv >= call.Units.MaxLevel(unit)) throw Refusal.Because("HAS_CANT_CONSUMABLE_MATERIAL");

        long experience = 0;
        foreach (var material in materials)
        {
            if (material.val < 1
                || call.Data.Wallets.GetData(material.rid ?? "") is not { category: "unit_exp" } wallet)
                throw Refusal.Because("HAS_INVALID_MATERIAL");
            if (!call.Purse.TryTake(wallet.GetRid(), material.val)) throw Refusal.Because("NOT_ENOUGH_MATERIAL");
            experience += (long)wallet.exp_point * material.val;
        }

        call.Missions.Count("unit_level", call.Units.Train(unit, experience));
        call.Missions.Count("reinforce");
        return new EnhanceUnitResponse200Data(unit, new ResourceOrder(Resources.Gold, 0));
    }
}
