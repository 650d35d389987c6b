namespace kvo.database;

/// <summary>
/// Something that is only counted: money, points, tickets, potions. The player's wallet has one entry for each.
/// </summary>
public sealed class cWalletTemplate
{
    public int id;
    public string category = "";
    public string name = "";
    public string wallet_name = ""; // what the player reads
    public int rarity; // of gear
    public int val_cap;
    public bool exclude_from_item;
    public uint sale_price;
    public string expire_at = "9999-12-31 23:59:59"; // an empty one never counts as valid
    public int revision;
    public uint exp_point;
    public string unit_rarity = "";
    public int class_system_id;
    public string potion_type = "";
    public string potion_eff_type = ""; // "P": percent
    public int potion_eff_val;
    public string text = "";

    public string GetRid() => $"wallet.{category}.{name}";
}
