/*
 * Answers with the player's skins grouped by card: skins 1 and 2 of one card become a single item.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class GetSkins : Rule<KvoGetSkinAllRequest, GetSkinAllResponse200Data>
{
    protected override GetSkinAllResponse200Data Answer(KvoGetSkinAllRequest request, Call call) =>
        new([.. call.Player.Skins.GroupBy(skin => skin.Card, skin => skin.Skin)
            .Select(card => new SkinItem(card.Key, [.. card]))]);
}
