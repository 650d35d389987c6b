using kvo.api;

namespace kvo.server.rules.bingo;

sealed class GetBingo : Rule<KvoGetBingoRecordAllRequest, GetBingoRecordAllResponse200Data>
{
    protected override GetBingoRecordAllResponse200Data Answer(KvoGetBingoRecordAllRequest request, Call call) =>
        new([.. call.Player.Bingo]);
}
