/*
 * Opens a cell that the player chose, paid with the points that DrawBingo gives for cells that
 * were open already. The cell's range and state are checked before the price is taken, and
 * BingoCard then works out the completed lines.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.bingo;

sealed class OpenBingoCell : Rule<KvoOpenBingoRequest, OpenBingoResponse200Data>
{
    protected override OpenBingoResponse200Data Answer(KvoOpenBingoRequest request, Call call)
    {
        var card = BingoCard.Open(call, request.bingo_id);
        int cell = request.target_index;
        if (cell is < 0 or >= BingoCard.Cells) throw Refusal.Invalid($"there is no cell {cell}");
        if (card.IsOpen(cell)) throw Refusal.Because("ALREADY_OPEN_INDEX");
        if (!call.Purse.TryTake(Resources.Id(card.Campaign.dupli_category, card.Campaign.dupli_name),
            card.Campaign.dupli_point))
            throw Refusal.Because("NOT_ENOUGH_COST");

        var lines = card.OpenCell(cell);
        return new OpenBingoResponse200Data(cell, true, lines,
            card.Record.bingo_status == BingoCard.Complete, card.Record);
    }
}
