/*
 * Tests bingo campaigns with small master tables: which campaign is running, what its lines bring,
 * and how the open cells of a sheet are kept. The constructor passes the tables to PlayerTest and
 * then calls BingoDataBase.Init, which has to come after them. The tests ask that database for a
 * campaign or create a SessionBingoState from a server record.
 */
using kvo.api;
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.events;

public sealed class BingoTests : PlayerTest
{
    /// <summary>
    /// Campaign 1 ends in the same second in which 2 begins, so the expected choice of 2 also
    /// checks that border. Campaign 2 finds its line rewards by table_id 5, which matches group_id
    /// 5, and its sheet by bingo_id.
    /// </summary>
    public BingoTests() : base(
        Table(MasterDataTables.FILE_NAME_BINGO_DATA, new cBingoTable
        {
            table =
            [
                new() { id = 1, end_dt = "2024-01-12 12:00:00" },
                new() { id = 2, table_id = 5, price_category = "ticket", price_name = "bingo", price = 3,
                    start_dt = "2024-01-12 12:00:00" },
                new() { id = 3 },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_WALLET_TEMPLATE,
            new cWalletTemplateTable { table = [new() { category = "ticket", name = "bingo", val_cap = 10 }] }),
        Table(MasterDataTables.FILE_NAME_BINGO_LINE_DATA, new cBingoLineTable
        {
            table =
                [new() { lineData = [new() { group_id = 5, lineType = 1, lineIndex = 2,
                reward = new() { Rewards = [new cReward("ticket", "bingo", 7)] } }] }],
        }),
        Table(MasterDataTables.FILE_NAME_BINGO_SHEET_DATA,
            new cBingoSheetTable
            {
                table = [new() { bingo_id = 2, sheet_num_list = [.. Enumerable.Range(100, 36)] }],
            })) =>
        BingoDataBase.Instance.Init();

    [Fact]
    public void The_present_campaign_has_its_sheet_and_its_rewards()
    {
        var bingo = BingoDataBase.Instance.GetIsSessionBingoData()!;
        Assert.Equal((2, "ticket.bingo", 3, 36),
            (bingo.ID, bingo.Ticket.Rid, bingo.Ticket.Count, bingo.SheetNumbers.Count));
        // The only reward stands at lineType 1, which is a column. The row with the same index
        // must therefore be empty.
        Assert.Equal(7, Assert.Single(bingo.GetLineReward(eBingoLineType.Col, 2)).Count);
        Assert.Empty(bingo.GetLineReward(eBingoLineType.Row, 2));
    }

    [Theory, InlineData(null, false), InlineData(3, false), InlineData(4, true)]
    public void A_reward_for_which_the_player_has_no_room_is_recognised(int? held, bool isTooMuch)
    {
        // With null no wallet is sent at all, which must count as holding nothing. The reward
        // brings 7 and the cap is 10, so 3 held tickets still fit and 4 would make 11.
        if (held is { } tickets)
            cWalletManager.Instance.UpdateWalletData([new ServerData.PlayerWallet("wallet.ticket.bingo", tickets)]);
        Assert.Equal(isTooMuch, BingoDataBase.Instance.GetBingoData(2)!.GetLineReward(eBingoLineType.Col, 2)[0]
            .IsOverflowReceive());
    }

    [Fact]
    public void Open_cells_stay_open_and_cells_outside_of_the_sheet_are_ignored()
    {
        // A sheet has the cells 0 to 35, so 36 and -1 lie just outside of it.
        var state = SessionBingoState.CreateFromRecord(
            new BingoInfo(new BingoRecord { bingo_id = 2, open_indexes = [7, 36, -1], bingo_status = "in_progress" }))!;
        // The second record names only cell 35. Cell 7 must stay open, so the new cells are added
        // to the old ones.
        state.Update(new BingoInfo(new BingoRecord { bingo_id = 2, open_indexes = [35], bingo_status = "complete" }));

        // Cell 7 is row 1, column 1 of six, and its number is 100 + 7. Row 6 doesn't exist, so it
        // counts as closed and has the number 0.
        Assert.Equal((true, true, false, 107, 0, 1),
            (state.IsClear(1, 1), state.IsClear(5, 5), state.IsClear(6, 0), state.Number(1, 1), state.Number(6, 0),
            state.complete));
        // No campaign has the id 99, so no state is made for it.
        Assert.Null(SessionBingoState.CreateFromRecord(new BingoInfo(new BingoRecord { bingo_id = 99 })));
    }
}
