/*
 * Wraps a sheet's days; cLoginBonusCellTable recognises the sheet by the first one's id.
 */
namespace kvo.database;

public sealed class cLoginBonusCellList
{
    public cLoginBonusCell[] dayData = [];
}
