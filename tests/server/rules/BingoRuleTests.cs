/*
 * Plays the bingo sheet of the real tables, once with tickets that open cells by chance and once
 * with points that open chosen ones. Each test gets its own TestGame, so no tickets, points or
 * open cells carry over. Ask fetches accepted replies, Refusal the word of refused ones, and Cards
 * and Open shorten two requests.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class BingoRuleTests : IDisposable
{
    const int Campaign = 1;

    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Bingo_tickets_open_cells_until_the_whole_sheet_is_complete()
    {
        Assert.Equal("NOT_ENOUGH_COST", m_game.Refusal(new KvoLotteryBingoRequest(Campaign)));
        m_game.Give("wallet.ticket.bingo", 999);

        int lines = 0, tickets = 0, again = 0;
        LotteryBingoResponse200Data draw;
        do
        {
            // A draw that hits an open cell is counted in "again", since it pays a point instead
            // of opening anything.
            draw = m_game.Ask<LotteryBingoResponse200Data>(new KvoLotteryBingoRequest(Campaign));
            (tickets, again, lines) =
                (tickets + 1, again + (draw.is_new_index ? 0 : 1), lines + draw.complete_lines!.Length);
        }
        while (!draw.is_complete_bingo);

        // Six by six cells make 36, with 6 rows, 6 columns and 2 diagonals as 14 lines.
        Assert.Equal((14, 36), (lines, draw.updated_record!.open_indexes!.Distinct().Count()));
        // With 50 draws, for example, 949 tickets and 50 - 36 = 14 points are left.
        Assert.Equal((999 - tickets, again),
            (m_game.Count("wallet.ticket.bingo"), m_game.Count("wallet.point.bingo_pt")));

        Assert.Equal("received",
            m_game.Ask<ReceiveCompleteRewardResponse200Data>(
                new KvoReceiveCompleteRewardRequest(Campaign)).updated_record!.bingo_status);
        Assert.Equal("ALREADY_RECEIVED", m_game.Refusal(new KvoReceiveCompleteRewardRequest(Campaign)));

        // The full sheet stays until the rewards of its lines are received too; only then does the
        // next draw begin a new one.
        Assert.Equal(36, Assert.Single(Cards()).open_indexes!.Length);
        foreach (var line in draw.updated_record.line_statuses!)
            m_game.Ask<ReceiveLineRewardResponse200Data>(
                new KvoReceiveLineRewardRequest(Campaign, line.line_type, line.line_index));
        Assert.Empty(Cards());
        Assert.Single(m_game.Ask<LotteryBingoResponse200Data>(
            new KvoLotteryBingoRequest(Campaign)).updated_record!.open_indexes!);
    }

    [Fact]
    public void Points_open_chosen_cells_and_a_complete_line_is_rewarded_once()
    {
        m_game.Give("wallet.point.bingo_pt", 30);
        Assert.Equal("NOT_COMPLETE", m_game.Refusal(new KvoReceiveLineRewardRequest(Campaign, "Slash", 0)));
        // Cells count from 0 by rows of six, so 5, 10, 15, 20, 25 and 30 run from the end of the
        // first row to the start of the last.
        foreach (int cell in (int[])[5, 10, 15, 20, 25]) Assert.Empty(Open(cell).complete_lines!);
        Assert.Equal("ALREADY_OPEN_INDEX", m_game.Refusal(new KvoOpenBingoRequest(Campaign, 5)));
        Assert.Equal([("Slash", 0)], Open(30).complete_lines!.Select(line => (line.line_type!, line.line_index)));
        // Six cells at 5 points have used up the 30, so the refused opening before cost nothing.
        Assert.Equal("NOT_ENOUGH_COST", m_game.Refusal(new KvoOpenBingoRequest(Campaign, 0)));

        int stones = m_game.Count("wallet.point.free_coin");
        m_game.Ask<ReceiveLineRewardResponse200Data>(new KvoReceiveLineRewardRequest(Campaign, "Slash", 0));
        Assert.Equal(stones + 50, m_game.Count("wallet.point.free_coin"));
        Assert.Equal("ALREADY_RECEIVED", m_game.Refusal(new KvoReceiveLineRewardRequest(Campaign, "Slash", 0)));
        Assert.Equal("INVALID_BINGO_LINE", m_game.Refusal(new KvoReceiveLineRewardRequest(Campaign, "Slash", 1)));
        Assert.Equal("INVALID_BINGO", m_game.Refusal(new KvoLotteryBingoRequest(99)));
    }

    public void Dispose() => m_game.Dispose();

    BingoRecord[] Cards() =>
        m_game.Ask<GetBingoRecordAllResponse200Data>(new KvoGetBingoRecordAllRequest(0)).bingo_records!;

    OpenBingoResponse200Data Open(int cell) =>
        m_game.Ask<OpenBingoResponse200Data>(new KvoOpenBingoRequest(Campaign, cell));
}
