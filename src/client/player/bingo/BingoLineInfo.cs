/*
 * Brings a bingo line from either of two reply types into one form; a missing or unknown type word
 * becomes 0, and a CompleteLine leaves complete_status at 0.
 */
using kvo.api;

namespace ServerData;

public sealed class BingoLineInfo
{
    public int line_type;
    public int index;

    /// <summary>The state of the line: 0 unknown, 1 complete, 2 reward received.</summary>
    public int complete_status;

    public BingoLineInfo(LineStatus line) =>
        (line_type, index, complete_status) = (TypeOf(line.line_type), line.line_index, (int)line.LineStatusIs());
    public BingoLineInfo(CompleteLine line) => (line_type, index) = (TypeOf(line.line_type), line.line_index);

    static int TypeOf(string? word) => Enum.TryParse(word, out eBingoLineType type) ? (int)type : 0;
}
