namespace kvo.client.player;

/// <summary>A bingo campaign: its price, its sheet and its prizes.</summary>
public sealed class BingoData(cBingoData row, cBingoLineDataTable? lines, cBingoSheetData? sheet)
{
    public int ID => row.id;
    public string BoxMessage => row.box_message;

    /// <summary>After this moment nothing can be drawn or received; null for no end.</summary>
    public DateTime? End =>
        ClientTime.TermIfOver(ref row.startDateTime, row.start_dt, ref row.endDateTime, row.end_dt).End;

    // The names of its pictures, and of the character who stands beside the sheet
    public string Button => row.button_resources;
    public string Bg => row.bg_resources;
    public string TitleLogo => row.title_logo_resources;
    public int StandingPicture => row.resource_id;

    /// <summary>The price of one draw.</summary>
    public BingoWalletData Ticket { get; } = new(row.price_category, row.price_name, row.price);

    /// <summary>
    /// What the player gets for a number that is drawn a second time. Enough of these let the player choose a cell to
    /// open.
    /// </summary>
    public BingoWalletData Duplicate { get; } = new(row.dupli_category, row.dupli_name, row.dupli_point);

    /// <summary>The numbers of the sheet, row by row.</summary>
    public IReadOnlyList<int> SheetNumbers => sheet?.sheet_num_list ?? [];
    public IReadOnlyList<BingoWalletData> CompleteReward { get; } = BingoWalletData.From(row.rewards.Rewards);
    public IReadOnlyList<BingoWalletData> GetLineReward(eBingoLineType type, int index) =>
        BingoWalletData.From(lines?.GetLineData((int)type, index)?.reward.Rewards ?? []);
}
