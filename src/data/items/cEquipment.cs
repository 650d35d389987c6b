namespace kvo.database;

/// <summary>A piece of gear. Each bonus grows from the lowest to the highest level.</summary>
public sealed class cEquipment : DataRow
{
    public string name = "";
    public string text = "";
    public int rarity; // of gear
    public string item_id = "";
    public int max_level;
    public int min_life;
    public int max_life;
    public int min_power;
    public int max_power;
    public int min_defense;
    public int max_defense;
    public int min_magic_resist;
    public int max_magic_resist;
    public int min_range;
    public int max_range;
    public int min_attack_speed;
    public int max_attack_speed;
    public int min_attack_interval;
    public int max_attack_interval;
    public long sale_price;
    public bool salable = true;
    public string smelting_cost_1 = ""; // the shard that it is made of
    public int smelting_count_1;
    public int val_cap;
}
