namespace kvo.database;

/// <summary>An item: materials, shards, keys, costumes.</summary>
public sealed class cItemTemplate
{
    public string item_id = "";
    public string display_name = "";
    public int rarity; // of gear
    public int val_cap;
    public long sale_price;
    public bool salable;
    public string text = "";
}
