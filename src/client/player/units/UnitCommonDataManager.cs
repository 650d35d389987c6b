namespace kvo.client.player;

/// <summary>
/// Calculates how units grow with materials. The server decides; this shows the player the result in advance.
/// </summary>
public sealed partial class UnitCommonDataManager : Singleton<UnitCommonDataManager>
{
    public int GetMaxLevel(int rarityIndex, int rank) => GameDataFactory.Instance.Tables.GetMaxLevel(rarityIndex, rank);
    public Rarity GetCommonBaseData(int rarity) => GameDataFactory.Instance.GetRarity(rarity);
    public cUnitRankInfo GetRankBaseData(int rank) => GameDataFactory.Instance.GetUnitRankInfo(rank);
    public int GetExp(int rarityIndex) => (int)GetCommonBaseData(rarityIndex).exp;
    public int GetExpBonus(int rarityIndex) => (int)GetCommonBaseData(rarityIndex).expBonus;
    public int GetSkillLevelExp(int rarityIndex) => (int)GetCommonBaseData(rarityIndex).skillLevelExp;
    public int GetCostDownExp(int rarityIndex) => (int)GetCommonBaseData(rarityIndex).costDownExp;
    public int GetSkillFirstRate(int rarityIndex) => (int)GetCommonBaseData(rarityIndex).skillFirstRate;

    /// <summary>The conversations that a class change unlocks.</summary>
    public int[] GetOpenInteractIndices(int rank) => [.. GetRankBaseData(rank).eventIndices];
}
