/*
 * Turns categories, names and resource ids into display names and icon data, and icon data back
 * into resource ids. Server items and rewards are first brought to a resource id, which is split
 * into a category and a name; the category then decides which table is asked. Small helpers at the
 * end build each kind of icon and pass a missing entry on as null. The lists of the player's
 * possessions draw on the wallets and items that the other part of the class holds.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>
/// The names and icons of everything that the player can have. Unknown things have no icon, as the server may have
/// newer ones.
/// </summary>
public sealed partial class cWalletManager
{
    /// <summary>The rarity of things without one in the tables: the most common.</summary>
    const string CommonRarity = "C1";

    public static string GetPointIconPath(string category, string name) => $"Icon/Wallet/{category}_{name}";
    /// <summary>
    /// Turns dots into underscores: "point.gold" gives "Icon/Wallet/point_gold", the same as the
    /// overload with two names. A leading "wallet." would stay in the path.
    /// </summary>
    public static string GetPointIconPath(string rid) => $"Icon/Wallet/{rid.Replace('.', '_')}";

    public static void GetIcon(string category, string name, ImageView? image) =>
        cImageUtl.LoadStockOfImageSprite(image, GetPointIconPath(category, name));

    /// <summary>
    /// The category decides how the name is read: as a number for abilities and units, as the whole
    /// id for items. An ability, unit or item missing from the tables gives null, as does the shop,
    /// while an unknown currency gives an empty text.
    /// </summary>
    public string? GetWalletName(string category, string name) => category switch
    {
        WalletCategory_Equip => EquipmentManager.Instance.GetName(name),
        WalletCategory_Attachable => AbilityDataBase.Instance.GetAttachAbilityData(cDataUtl.ToInt(name))?.name,
        WalletCategory_Bom => GameDataFactory.Instance.CreateBomData(cDataUtl.ToInt(name))?.FullName,
        WalletCategory_Unit => GameDataFactory.Instance.CreatePlayerData(cDataUtl.ToInt(name))?.FullName,
        WalletCategory_Item => m_itemTemplates.GetValueOrDefault(name)?.display_name,
        WalletCategory_Shop => null,
        _ => GetWalletTemplate(category, name)?.wallet_name ?? "",
    };

    /// <summary>
    /// The name in a price that lists free and paid stones. Elsewhere both together are called stones, and so are free
    /// ones in a reward.
    /// </summary>
    public string GetOriginName(string category, string name) => name == WalletName_StoneFree
        ? cMessageExpand.GetText(eMessage.FREE_STONE)
        : GetWalletName(category, name) ?? "";

    /// <summary>
    /// Equipment comes in two forms: a bare number under "equip", or a whole id such as
    /// "item.equip.1203" under "item". The arm for the latter must stay before the general one for
    /// items, or equipment would be looked up as an ordinary item. An item's icon carries the
    /// player's number, a currency's icon carries 0. A currency without a template gets one from
    /// Unknown and so still has icon data.
    /// </summary>
    public cIconKeysData? CreateIconData(string category, string name) => category switch
    {
        WalletCategory_Equip => EquipmentIcon(EquipmentManager.Instance.CreateData(cDataUtl.ToInt(name))),
        WalletCategory_Attachable => AbilityDataBase.Instance.GetAttachAbilityData(cDataUtl.ToInt(name)) is { } ability
            ? new cIconKeysDataAttachable(eIconType.Attachable, ability)
            : null,
        WalletCategory_Bom => UnitIcon(GameDataFactory.Instance.CreateBomData(cDataUtl.ToInt(name))),
        WalletCategory_Unit => UnitIcon(GameDataFactory.Instance.CreatePlayerData(cDataUtl.ToInt(name))),
        WalletCategory_Item when name.StartsWith(EquipmentItem, StringComparison.Ordinal) =>
            EquipmentIcon(EquipmentManager.Instance.CreateData(name)),
        WalletCategory_Item => CreateItem(name, GetValue(name)) is { } item ? ItemIcon(item) : null,
        WalletCategory_Shop => new cIconKeysDataShop(eIconType.ShopIcon, category, name),
        _ => new cIconKeysDataWallet(eIconType.ViewerItem,
            new cWalletData(GetWalletTemplate(category, name) ?? Unknown(category, name), 0)),
    };

    /// <param name="rid">The resource id in the server's form.</param>
    public cIconKeysData? CreateIconData(string rid)
    {
        // "wallet.point.gold" becomes "point" and "gold", and "skill.attachable.15" becomes
        // "attachable" and "15": the first part is skipped if it is only a wrapper. The check of
        // the length keeps a lone "wallet" from reading a second part that isn't there.
        string[] parts = rid.Split('.');
        string category = parts[0] is WalletCategory_Wallet or WalletCategory_Skill && parts.Length > 1
            ? parts[1] : parts[0];
        // Items are looked up by their whole id, so "item.equip.1203" stays in one piece; other
        // kinds need only the last part.
        return CreateIconData(category, parts[0] == WalletCategory_Item ? rid : parts[^1]);
    }

    public cIconKeysData? CreateIconData(ItemData data) => CreateIconData(data.rid);
    /// <summary>
    /// GetRid puts "item" in front of equipment, so a reward of "equip" and "1203" arrives as
    /// "item.equip.1203" and is found through the arm for items.
    /// </summary>
    public cIconKeysData? CreateIconData(cReward reward) => CreateIconData(reward.GetRid());

    /// <summary>The resource id of an icon's thing; empty if there is none.</summary>
    public static string CreateRid(cIconKeysData? icon) => icon switch
    {
        cIconKeysDataAttachable ability => $"{WalletCategory_Attachable}.{ability.AbilityData.id}",
        cIconKeysDataEquip equipment => equipment.EquipData.ItemId,
        cIconKeysDataItem item => item.ItemData.Id,
        cIconKeysDataUnit unit =>
            $"{(unit.IsBomUnitIcon ? WalletCategory_Bom : WalletCategory_Unit)}.{unit.UnitData.Id}",
        cIconKeysDataWallet wallet => wallet.WalletData.Rid,
        cIconKeysDataUnitSkin skin => skin.ItemData.Id,
        _ => "",
    };

    /// <summary>The icons of everything that the player has, by resource id.</summary>
    public IEnumerable<cIconKeysData> GetPossessWalletData() => m_wallets
        .Where(static entry => !entry.Value.IsExpired).OrderBy(static entry => entry.Key, StringComparer.Ordinal)
        .Select(entry => CreateIconData(entry.Value.Category, entry.Value.Name)).OfType<cIconKeysData>();

    /// <summary>
    /// Uses PlainItemIcon, so costumes appear as ordinary items here, unlike in CreateIconData.
    /// Ordinal order compares characters, so a key ending in 10 comes before the same key ending in
    /// 9.
    /// </summary>
    public IEnumerable<cIconKeysData> GetPossessItemData() => m_items
        .OrderBy(static entry => entry.Key, StringComparer.Ordinal).Select(static entry => PlainItemIcon(entry.Value));

    /// <summary>
    /// Costumes are known only by the beginning of their id, and get icon data of their own.
    /// </summary>
    static cIconKeysData? ItemIcon(cItemData item) => item.Id.StartsWith(UnitSkinItem, StringComparison.Ordinal)
        ? cIconKeysDataUnitSkin.Create(eIconType.PictureUnit, item)
        : PlainItemIcon(item);

    /// <summary>
    /// A skill key is returned as a cIconKeysDataItem too, so CreateRid finds its id through the
    /// arm for items.
    /// </summary>
    static cIconKeysDataItem PlainItemIcon(cItemData item) => IsExSkillKeyItemName(item.Id)
        ? new cIconKeysDataExSkillKey(eIconType.ViewerItem, item)
        : new cIconKeysDataItem(eIconType.ViewerItem, item);

    static cIconKeysDataEquip? EquipmentIcon(EquipmentData? equipment) =>
        equipment == null ? null : new(eIconType.ViewerEquip, equipment);
    static cIconKeysDataUnit? UnitIcon(CharacterDataBase? unit) =>
        unit == null ? null : new(eIconType.PictureUnit, unit, unit.Id);

    /// <summary>
    /// Fills in only category, name and rarity; the other fields keep their defaults. The rarity
    /// table must have an entry for CommonRarity.
    /// </summary>
    static cWalletTemplate Unknown(string category, string name) =>
        new() { category = category, name = name, rarity = GameDataFactory.Instance.GearRarityTable[CommonRarity].id };
}
