/*
 * Returns those of the player's decks whose section equals the requested one; without a match the
 * list is empty.
 */
using kvo.api;

namespace kvo.server.rules.decks;

sealed class GetDecks : Rule<KvoGetCompositionListBySectionRequest, GetCompositionListBySectionResponse200Data>
{
    protected override GetCompositionListBySectionResponse200Data Answer(
        KvoGetCompositionListBySectionRequest request, Call call) =>
        new([.. call.Player.Decks.Where(deck => deck.section == request.section)]);
}
