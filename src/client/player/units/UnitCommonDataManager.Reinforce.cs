/*
 * Calculates what materials give a unit and what they cost. Experience comes from units and wallet
 * items, while skill and cost experience come from units alone. CreatePredictUnitData adds all
 * three to a copy of the player's unit and builds a PlayerData from it, so the level is worked out
 * and capped in the usual way.
 */
namespace kvo.client.player;

public sealed partial class UnitCommonDataManager
{
    /// <summary>A material for a unit: another unit, or a number of items.</summary>
    public sealed class MaterialData(cIconKeysData item, long num)
    {
        public cIconKeysData Item => item;
        public long Num { get; set; } = num;
    }

    /// <param name="attributeBonusFor">Materials of this attribute give more.</param>
    public long GetReinforceExp(IEnumerable<MaterialData> materials, AttributeData? attributeBonusFor = null) =>
        materials.Sum(material => material.Item switch
    {
        cIconKeysDataUnit unit => GetUnitExp(unit.UnitData, attributeBonusFor),
        cIconKeysDataWallet wallet => wallet.WalletData.Data.exp_point * material.Num,
        _ => 0,
    });

    /// <summary>
    /// Based on the experience without the attribute bonus, so a matching attribute doesn't raise
    /// the price.
    /// </summary>
    public long GetReinforceGold(IEnumerable<MaterialData> materials) =>
        GetReinforceExp(materials) * ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_ReinforceUnitGold);
    public long GetReinforceSkillExp(IEnumerable<MaterialData> materials) =>
        UnitsOf(materials).Sum(unit => GetSkillLevelExp(unit.Rarity));
    public long GetReinforceCostExp(IEnumerable<MaterialData> materials) =>
        UnitsOf(materials).Sum(unit => GetCostDownExp(unit.Rarity));

    /// <summary>The unit after it has used these materials; null when the player doesn't have the unit.</summary>
    public PlayerData? CreatePredictUnitData(int invId, IReadOnlyCollection<MaterialData> materials)
    {
        // Also supplies the attribute that decides which materials get the bonus.
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(invId) is not { } present) return null;

        // The unit was found just above, so this lookup isn't null. The materials are enumerated
        // three times.
        var grown = UserData.Instance.GetPossUnitFromInvId(invId)!.SimulateReinforce(
            GetReinforceExp(materials, present.Attribute), GetReinforceSkillExp(materials),
            GetReinforceCostExp(materials));
        return GameDataFactory.Instance.CreatePlayerData(grown, isRental: false);
    }

    long GetUnitExp(CharacterDataBase unit, AttributeData? attributeBonusFor)
    {
        // Level 1 gives the base amount alone. With base 100, bonus 10 and level 5 it is 100 + 10
        // * 4 = 140.
        long exp = (long)GetExp(unit.Rarity) + GetExpBonus(unit.Rarity) * (unit.Level - 1);
        // The bonus is a percentage of the whole: 150 turns 140 into 210. Without an attribute to
        // match, the comparison is false and the plain amount is returned.
        return unit.Attribute.Id == attributeBonusFor?.Id
            ? exp * ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_ReinforceAttributeBonus) / 100 : exp;
    }

    static IEnumerable<CharacterDataBase> UnitsOf(IEnumerable<MaterialData> materials) =>
        materials.Select(static material => material.Item).OfType<cIconKeysDataUnit>()
            .Select(static icon => icon.UnitData);
}
