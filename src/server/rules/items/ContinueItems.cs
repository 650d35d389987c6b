/*
 * Serves a further page of the player's items from the sequence token, with the new token that
 * Page.Of returns.
 */
using kvo.api;

namespace kvo.server.rules.items;

sealed class ContinueItems : Rule<KvoGetItemListContinueRequest, GetItemListContinueResponse200Data>
{
    protected override GetItemListContinueResponse200Data Answer(KvoGetItemListContinueRequest request, Call call)
    {
        var (items, token) = Page.Next(request.sequence_token).Of(call.Player.Items);
        return new GetItemListContinueResponse200Data(items, token);
    }
}
