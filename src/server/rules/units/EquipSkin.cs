/*
 * Sets the skin of a unit. The unit is looked for with Has first, so that a wrong id is refused
 * with this rule's own code.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class EquipSkin : Rule<KvoEquipSkinRequest, EquipSkinResponse200Data>
{
    protected override EquipSkinResponse200Data Answer(KvoEquipSkinRequest request, Call call)
    {
        if (!call.Player.Units.Has(request.instance_id)) throw Refusal.Because("HAS_INVALID_INSTANCE_ID");

        var unit = call.UnitOfPlayer(request.instance_id);
        // Skins belong to cards, so "1200.2" serves all units of card 1200. Skin 0 needs no
        // ownership.
        if (request.skin_no != 0 && !call.Player.Skins.Has($"{unit.card_id}.{request.skin_no}"))
            throw Refusal.Because("HAS_INVALID_SKIN_NO");

        unit.skin = request.skin_no;
        return new EquipSkinResponse200Data(0);
    }
}
