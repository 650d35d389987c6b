namespace kvo.database;

/// <summary>The experience that the levels of one rarity take.</summary>
public sealed class ExpTableWithRarity : ExpTable
{
    public int rarityId;
}
