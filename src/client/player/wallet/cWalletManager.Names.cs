namespace kvo.client.player;

/// <summary>
/// The forms of resource ids. Their first part is the kind: "wallet.point.gold", "item.equip.1203",
/// "skill.attachable.15".
/// </summary>
public sealed partial class cWalletManager
{
    public const string WalletCategory_Point = "point";
    public const string WalletCategory_Equip = "equip";
    public const string WalletCategory_Unit = "unit";
    public const string WalletCategory_Bom = "bom";
    public const string WalletCategory_Wallet = "wallet";
    public const string WalletCategory_Attachable = "attachable";
    public const string WalletCategory_Item = "item";
    public const string WalletCategory_Shop = "shop";
    public const string WalletCategory_Instant = "instant";
    public const string WalletCategory_Skill = "skill";
    public const string WalletCategory_AwakePoint = "spap";
    public const string WalletCategory_UnitSkin = "unit_skin";
    public const string WalletCategory_ExSkillKey = "exskill_key";
    public const string WalletName_Gold = "gold";
    public const string WalletName_Stone = "stone";
    public const string WalletName_StonePaid = "paid_coin";
    public const string WalletName_StoneFree = "free_coin";
    public const string WalletName_PointFriend = "friend_pt";
    public const string WalletName_PointUnit = "unit_pt";
    public const string WalletName_PointEquip = "aether";
    public const string WalletName_Stamina = "stamina";
    public const string WalletName_PlayerExp = "pexp";
    public const string WalletName_SelTicket = "sel_ticket";
    public const string WalletName_LootBox = "lootbox";
    public const string WalletName_StartWithGacha = "gacha_";
    public const string UnitMaterial = "unit_exp";
    public const string EquipmentMaterial = "weapon_exp";
    public const string CostMaterial = "cost_exp";
    public const string SkillMaterial = "skill_exp";
    public const string StaminaPotion = "potion";
    public const string Ticket = "ticket";
    public const string GoldRid = "wallet.point.gold";
    public const string ItemShardRid = "item.equip_shard";
    public const string ItemUnitAwake = "item.spapp";
    public const string PositonType = "stamina";

    public const string EquipmentItem = "item.equip.";

    /// <summary>The beginning of the ids of skill keys. The unit's card and the number of the skill follow.</summary>
    public const string ExSkillKeyItem = "item.exskill_key.";

    /// <summary>The beginning of the ids of costumes. The unit's card and the number of the costume follow.</summary>
    public const string UnitSkinItem = "item.unit_skin.";

    public static string[] GetWalletKeys(string? category, string? name)
    {
        string?[] keys = category switch
        {
            WalletCategory_Wallet => [WalletCategory_Wallet, category, name],
            WalletCategory_Item => [name],
            WalletCategory_Equip => [WalletCategory_Item, WalletCategory_Equip, name],
            _ => [category, name],
        };
        return [.. keys.Where(static key => !string.IsNullOrEmpty(key)).Select(static key => key!)];
    }

    /// <summary>
    /// The resource id of a reward from its names in the tables. The server's ids may begin with a further "wallet" or
    /// "skill".
    /// </summary>
    public static string GetWalletRid(string? category, string? name) =>
        string.Join('.', GetWalletKeys(category, name));

    /// <param name="rid">The resource id in the server's form.</param>
    /// <param name="rewardRid">The resource id in the form of <see cref="GetWalletRid"/>.</param>
    public static bool IsSameResource(string rid, string rewardRid) =>
        rid == rewardRid || rid == $"{WalletCategory_Wallet}.{rewardRid}"
            || rid == $"{WalletCategory_Skill}.{rewardRid}";

    public static bool IsUnitSelectTicket(string rid) => Begins(rid, WalletCategory_Wallet, WalletName_SelTicket);
    public static bool IsLootBox(string rid) => Begins(rid, WalletCategory_Wallet, WalletName_LootBox);
    public static bool IsEquipmentResourceId(string rid) => Begins(rid, WalletCategory_Item, WalletCategory_Equip);
    public static bool IsSubSkillResourceId(string rid) => Begins(rid, WalletCategory_Skill, WalletCategory_Attachable);
    public static bool IsExSkillKeyItemName(string name) => name.StartsWith(ExSkillKeyItem, StringComparison.Ordinal);
    public static bool IsExSkillKeyItem(string category, string name) =>
        category == WalletCategory_Item && IsExSkillKeyItemName(name);
    public static bool IsStone(string? name) =>
        name is WalletName_Stone or WalletName_StoneFree or WalletName_StonePaid;

    public static bool IsGachaTicket(string rid) =>
        Begins(rid, WalletCategory_Wallet, Ticket) && rid.Split('.') is [_, _, var name, ..]
            && name.StartsWith(WalletName_StartWithGacha, StringComparison.Ordinal);

    public bool IsPointCost(string costType, string costName) =>
        costType == WalletCategory_Point && (IsStone(costName) || costName == WalletName_Gold);

    /// <summary>The currencies behind a name. "stone" stands for two of them: free and paid stones.</summary>
    public string[] GetOriginWalletName(string name) =>
        name == WalletName_Stone ? [WalletName_StoneFree, WalletName_StonePaid] : [name];

    public string GetProxyWalletName(string name) =>
        name is WalletName_StoneFree or WalletName_StonePaid ? WalletName_Stone : name;

    static string WalletRid(string category, string name) => $"{WalletCategory_Wallet}.{category}.{name}";

    static bool Begins(string rid, string first, string second) =>
        rid.Split('.') is [var a, var b, ..] && a == first && b == second;
}
