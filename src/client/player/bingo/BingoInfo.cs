using kvo.api;

namespace ServerData;

/// <summary>The player's progress in a bingo campaign, from a reply.</summary>
public sealed class BingoInfo(BingoRecord record)
{
    public int bingo_id = record.bingo_id;
    public int[] open_indexes = record.open_indexes ?? [];
    public List<BingoLineInfo>? line_statuses =
        record.line_statuses?.Select(static line => new BingoLineInfo(line)).ToList();

    /// <summary>The state of the sheet: 0 unknown, 1 in progress, 2 complete, 3 reward received.</summary>
    public int complete_status = (int)record.BingoStatusIs();
}
