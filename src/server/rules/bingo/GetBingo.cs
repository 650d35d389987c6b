using kvo.api;

namespace kvo.server.rules.bingo;

/// <summary>Tells what is open on each card. In place of a card that is used up the player gets an empty one.</summary>
sealed class GetBingo : Rule<KvoGetBingoRecordAllRequest, GetBingoRecordAllResponse200Data>
{
    protected override GetBingoRecordAllResponse200Data Answer(KvoGetBingoRecordAllRequest request, Call call)
    {
        foreach (var card in call.Player.Bingo.Where(BingoCard.IsUsedUp).ToList())
            call.Player.Bingo.Remove(card.bingo_id);
        return new([.. call.Player.Bingo]);
    }
}
