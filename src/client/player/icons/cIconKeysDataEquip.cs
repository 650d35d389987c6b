/*
 * Presents a piece of equipment as goods, with texts, rarity and limit from its data and the owned
 * number asked from EquipmentManager on each call.
 */
namespace kvo.client.player;

public sealed class cIconKeysDataEquip(eIconType type, EquipmentData equipData) : cIconKeysDataGoods(type)
{
    public EquipmentData EquipData => equipData;
    public override string IconPath => equipData.GetIconPath;
    public override string IconName => equipData.Name;
    public override int RarityId => equipData.Rarity;
    /// <summary>
    /// The count goes by ItemId, while Equals goes by Id.
    /// </summary>
    public override long GetPossNum() => EquipmentManager.Instance.GetPossessCount(equipData.ItemId);
    public override long GetMaxPossNum() => equipData.MaxValue;
    public override string GetText() => equipData.Text;
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataEquip other && other.EquipData.Id == equipData.Id;
}
