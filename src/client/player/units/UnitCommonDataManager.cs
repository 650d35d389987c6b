namespace kvo.client.player;

/// <summary>The arithmetic of a unit's growth. The server decides; this is what the player sees before.</summary>
public sealed class UnitCommonDataManager : Singleton<UnitCommonDataManager>
{
    public int GetMaxLevel(int rarityIndex, int rank) => (int)GetCommonBaseData(rarityIndex).maxLevel + GetRankBaseData(rank).addMaxLevel;
    public Rarity GetCommonBaseData(int rarity) => GameDataFactory.Instance.GetRarity(rarity);
    public cUnitRankInfo GetRankBaseData(int rank) => GameDataFactory.Instance.GetUnitRankInfo(rank);
}
