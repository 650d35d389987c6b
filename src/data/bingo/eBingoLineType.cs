namespace kvo.database;

/// <summary>The direction of a line on the sheet.</summary>
public enum eBingoLineType
{
    Row = 0,
    Col = 1,
    Slash = 2,
    BackSlash = 3,
}
