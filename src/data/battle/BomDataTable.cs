/*
 * Finds rows by the card they summon, besides the inherited search by row id.
 */
namespace kvo.database;

public sealed class BomDataTable : IdTable<TokenBomData>
{
    public TokenBomData? GetBomData(int cardId) => table.FirstOrDefault(row => row.summonIndex == cardId);
}
