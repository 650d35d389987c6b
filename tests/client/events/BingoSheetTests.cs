/*
 * Opens all cells of three lines except the corner they share, then opens the corner and expects
 * all three lines at once.
 */
using ServerData;

namespace kvo.client.tests.events;

public sealed class BingoSheetTests
{
    const int LowerLeft = 30;

    [Fact]
    public void One_cell_can_complete_a_row_a_column_and_a_diagonal()
    {
        var sheet = new BingoSheetData(SessionBingoState.CreateFromMaster(new BingoData(new cBingoData(), null, null)));
        // On a sheet six cells wide these are the rest of the bottom row (31 to 35), of the first
        // column (0, 6 to 24) and of the rising diagonal (25, 20 to 5). Cell 30 is missing from
        // each, so none of them is complete yet.
        int[] neighbours =
        [
            .. Enumerable.Range(31, 5), .. Enumerable.Range(0, 5).Select(static row => row * 6),
            .. Enumerable.Range(1, 5).Select(static step => LowerLeft - step * 5),
        ];
        foreach (int index in neighbours) Assert.Empty(sheet.Open(sheet.Cells[index]));

        Assert.Equal([(eBingoLineType.Row, 5), (eBingoLineType.Col, 0), (eBingoLineType.Slash, 0)],
            sheet.Open(sheet.Cells[LowerLeft]).Select(static line => (line.LineType, line.LineIndex)));
        Assert.False(sheet.IsCompleted);
    }
}
