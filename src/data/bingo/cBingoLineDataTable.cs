/*
 * Keeps the lines of one sheet together, so that a line is found by direction and position.
 */
namespace kvo.database;

/// <summary>All lines of one sheet.</summary>
public sealed class cBingoLineDataTable
{
    public List<cBingoLine> lineData = [];

    /// <summary>
    /// Both values are needed: type 1 with index 0 is the first column, type 0 with index 0 the
    /// first row.
    /// </summary>
    public cBingoLine? GetLineData(int type, int index) =>
        lineData.Find(line => line.lineType == type && line.lineIndex == index);
}
