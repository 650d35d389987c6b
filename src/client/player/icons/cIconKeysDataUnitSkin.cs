/*
 * Shows a costume's item as a picture of its unit wearing it. Create splits the item's id into
 * unit and costume, lets GetPlayerData build that unit through the factory, and returns null if
 * there is none. Background, frame and rarity then come from the unit, while name, text, limit and
 * owned number come from the item, whose id is also what Equals compares.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>A costume, shown on its unit.</summary>
public sealed class cIconKeysDataUnitSkin(eIconType type, cItemData itemData, CharacterDataBase unitData,
    int skinId) : cIconKeysData(type)
{
    public int SkinId => skinId;
    public CharacterDataBase UnitData => unitData;
    public cItemData ItemData => itemData;

    /// <summary>Creates the record for a costume's item; null if its unit doesn't exist.</summary>
    public static cIconKeysDataUnitSkin? Create(eIconType type, cItemData itemData)
    {
        var (unitId, skinId) = GetUnitIdAndSkinId(itemData.Id);
        return GetPlayerData(unitId, skinId) is { } unit
            ? new cIconKeysDataUnitSkin(type, itemData, unit, skinId) : null;
    }

    /// <summary>
    /// Reads the id of a costume's item: "item.unit_skin.1234_2" is costume 2 of unit 1234. Other ids give zeros.
    /// </summary>
    public static (int UnitId, int SkinId) GetUnitIdAndSkinId(string itemId)
    {
        // The last dot and the last underscore are used, so the underscore in "unit_skin" does no
        // harm: "item.unit_skin.1234_2" is cut into "1234" and "2". For "item.unit_skin" the cut
        // gives "unit", which isn't a number, so the result is zeros.
        int dot = itemId.LastIndexOf('.'), underscore = itemId.LastIndexOf('_');
        return dot >= 0 && underscore > dot
            && int.TryParse(itemId[(dot + 1)..underscore], out int unitId)
            && int.TryParse(itemId[(underscore + 1)..], out int skinId)
            ? (unitId, skinId)
            : (0, 0);
    }

    /// <summary>The unit of this card with this costume.</summary>
    public static PlayerData? GetPlayerData(int unitId, int skinId) =>
        GameDataFactory.Instance.CreatePlayerData(
            new UnitBasisData(new PlayerUnit { cardId = unitId, skinId = skinId }), isRental: false);

    public override string BackPath => unitData.Attribute.GetFaceIconBackPath(Suffix);
    public override string IconPath => cCharacterResourcePath.GetIconPath(
        unitData.ResourceId, (int)unitData.PictureDrawIllust, IconType.GetFaceSuffix());
    public override string FramePath => unitData.RarityData.GetFramePath(Suffix);
    public override string? EffectPath => unitData.Attribute.GetFaceIconEffectPath();
    public override string IconName => itemData.Name;
    public override int RarityId => unitData.Rarity;
    public override string GetIconName() => itemData.Name;
    public override long GetPossNum() => cWalletManager.Instance.GetValue(itemData.Id);
    public override long GetMaxPossNum() => itemData.MaxValue;
    public override string GetText() => itemData.Text;
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataUnitSkin other && other.ItemData.Id == itemData.Id;
    /// <summary>
    /// Costumes have no sort keys of their own; equal keys let a stable sort keep the order of the
    /// list.
    /// </summary>
    public override IComparable GetComparison(eSortType sortType) => 0;

    string Suffix => IconType.GetSuffix(unitData);
}
