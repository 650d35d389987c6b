/*
 * Turns a table row and the experience of a piece into its level and seven bonuses. Everything is
 * calculated once in the constructor, so a piece that has won experience needs a new object.
 * Create makes one from the stored id and experience, and PlayerData.ApplyEquipment adds the
 * bonuses to the unit's values.
 */
namespace kvo.battle;

/// <summary>A piece of equipment at its level, with the values that it gives to its unit.</summary>
public sealed class EquipmentData
{
    readonly cEquipment m_data;
    /// <summary>
    /// Bonus reads this, so it has to be set before the first bonus is calculated.
    /// </summary>
    readonly float m_levelRate;

    public EquipmentData(BattleTables tables, cEquipment data, long exp)
    {
        m_data = data;
        var growth = tables.EquipmentCostExpTable;
        int maxLevel = data.max_level;
        // Experience can be worth more than the piece's highest level, so the level is capped.
        Level = Math.Min(growth.GetLevel(data.rarity, exp), maxLevel);
        m_levelRate = PlayerData.LevelRate(Level, maxLevel);
        // At the highest level the growth table isn't asked for a next one; the rest is 0 and the
        // progress 100 percent.
        bool isTop = Level + 1 > maxLevel;
        NextLevelExp = isTop ? 0 : growth.GetDifferenceExp(data.rarity, Level + 1, exp);
        GetNowExpRate = isTop ? 100f : growth.GetNextExpRate(data.rarity, Level, exp);
        Life = Bonus(data.min_life, data.max_life);
        Power = Bonus(data.min_power, data.max_power);
        Defense = Bonus(data.min_defense, data.max_defense);
        MagicResist = Bonus(data.min_magic_resist, data.max_magic_resist);
        Range = Bonus(data.min_range, data.max_range);
        AttackSpeed = Bonus(data.min_attack_speed, data.max_attack_speed);
        AttackInterval = Bonus(data.min_attack_interval, data.max_attack_interval);
    }

    /// <summary>The piece in a place of a unit; null when the place is empty.</summary>
    public static EquipmentData? Create(BattleTables tables, EquipmentBasisData? basis) =>
        basis != null && tables.EquipmentTable.GetData(basis.Id) is { } row
            ? new EquipmentData(tables, row, basis.Exp) : null;

    public int Id => m_data.id;
    public string ItemId => m_data.item_id;
    public string Name => m_data.name;
    public string Text => m_data.text;
    public int Rarity => m_data.rarity;
    public int MaxValue => m_data.val_cap;
    public string SmeltingCost => m_data.smelting_cost_1;
    public string GetIconPath => $"Icon/Equipment/eq_{Id}";

    public int Level { get; }
    public long NextLevelExp { get; }
    public float GetNowExpRate { get; }
    public int Life { get; }
    public int Power { get; }
    public int Defense { get; }
    public int MagicResist { get; }
    public int Range { get; }
    public int AttackSpeed { get; }
    public int AttackInterval { get; }

    /// <summary>
    /// Goes from min towards max by the level rate. At level 6 of 10 the rate is 5 / 10, so 10 to
    /// 60 gives 35. The 100 leaves the result unscaled, and fractions are dropped.
    /// </summary>
    int Bonus(int min, int max) => PlayerData.CalcBaseParam(min, max, m_levelRate, 100);
}
