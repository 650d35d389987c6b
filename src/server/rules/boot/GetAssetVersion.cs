/*
 * Answers with the asset version that the world holds, which LogIn also passes on.
 */
using kvo.api;

namespace kvo.server.rules.boot;

sealed class GetAssetVersion : Rule<KvoAssetBundleVersionRequest, AssetBundleVersionResponse200Data>
{
    protected override AssetBundleVersionResponse200Data Answer(KvoAssetBundleVersionRequest request, Call call) =>
        new(call.World.AssetVersion);
}
