/*
 * Copies the player's wallets into a single reply, without the pages that items have.
 */
using kvo.api;

namespace kvo.server.rules.items;

sealed class GetWallets : Rule<KvoGetWalletAllRequest, GetWalletAllResponse200Data>
{
    protected override GetWalletAllResponse200Data Answer(KvoGetWalletAllRequest request, Call call) =>
        new([.. call.Player.Wallets]);
}
