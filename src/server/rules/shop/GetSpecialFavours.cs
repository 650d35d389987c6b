using kvo.api;

namespace kvo.server.rules.shop;

/// <summary>Returns the special offers. There are none here, so the list is empty.</summary>
sealed class GetSpecialFavours : Rule<KvoGetSpecialFavorListRequest, GetSpecialFavorListResponse200Data>
{
    protected override GetSpecialFavorListResponse200Data Answer(KvoGetSpecialFavorListRequest request, Call call) =>
        new([]);
}
