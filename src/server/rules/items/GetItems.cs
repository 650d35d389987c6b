/*
 * Serves the first page of the player's items, sized by per_view, with a token for ContinueItems.
 */
using kvo.api;

namespace kvo.server.rules.items;

sealed class GetItems : Rule<KvoGetItemListRequest, GetItemListResponse200Data>
{
    protected override GetItemListResponse200Data Answer(KvoGetItemListRequest request, Call call)
    {
        var (items, token) = Page.First(request.per_view).Of(call.Player.Items);
        return new GetItemListResponse200Data(items, token);
    }
}
