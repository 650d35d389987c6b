/*
 * Supplies an item icon's footer texts, keyed by kind, to the base class.
 */
namespace kvo.client.ui;

public enum eItemIconFaceType
{
    None = 0,
    Plus = 1,
    Possible = 2,
    ImPossible = 3,
    Count = 4,
    Cost = 5,
    Skip = 6,
    Complete = 7,
    FirstClear = 8,
    FirstPromised = 9,
}

public sealed class cIconFaceItem : cIconPartsBase<eItemIconFaceType>
{
    [Template] List<IconObject> m_footer = [];

    /// <summary>
    /// The base class asks for this list once and keeps it, so a list assigned later is ignored.
    /// </summary>
    protected override List<IconObject> GetObject() => m_footer;
}
