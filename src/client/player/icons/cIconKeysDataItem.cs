/*
 * Presents an item as goods: its id leads to the picture and the owned number in cWalletManager,
 * while name, text, limit and rarity come from its data.
 */
namespace kvo.client.player;

public class cIconKeysDataItem(eIconType type, cItemData itemData) : cIconKeysDataGoods(type)
{
    public cItemData ItemData => itemData;
    public override string IconPath => cWalletManager.GetPointIconPath(itemData.Id);
    public override string IconName => itemData.Name;
    public override int RarityId => itemData.Data.rarity;
    public override long GetPossNum() => cWalletManager.Instance.GetValue(itemData.Id);
    public override long GetMaxPossNum() => itemData.MaxValue;
    public override string GetText() => itemData.Text;
    /// <summary>
    /// Subclasses match too, so a cIconKeysDataExSkillKey equals a plain record with the same item
    /// id.
    /// </summary>
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataItem other && other.ItemData.Id == itemData.Id;
}
