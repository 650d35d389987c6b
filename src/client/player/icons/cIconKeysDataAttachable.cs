/*
 * Supplies an ability's name, text, rarity and owned number to icons and gear filters; abilities
 * of one rarity share a picture, since the path depends only on the rarity's name.
 */
namespace kvo.client.player;

/// <summary>An ability that units can carry.</summary>
public sealed class cIconKeysDataAttachable(eIconType type,
    cAttachAbilityData abilityData) : cIconKeysDataGoods(type), IFilteredGear
{
    const int Most = 999;

    public cAttachAbilityData AbilityData => abilityData;
    public override string IconPath => $"Icon/Attachable/sub_skill_{Rarity.idName}";
    public override string IconName => abilityData.name;
    public override int RarityId => abilityData.rarity;
    public override long GetPossNum() => AbilityDataBase.Instance.GetPossessCount(abilityData.id);
    public override long GetMaxPossNum() => Most;
    public override string GetText() => abilityData.text;
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataAttachable other && other.AbilityData == abilityData;
    /// <summary>
    /// Explicit because the base class already uses this name for the entry of the rarity table,
    /// while the interface asks for the plain number.
    /// </summary>
    int IFilteredGear.Rarity => abilityData.rarity;
}
