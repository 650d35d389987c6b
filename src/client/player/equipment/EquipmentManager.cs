/*
 * Joins the player's counts, which SetEquipData stores by item id, with the equipment and level
 * tables of GameDataFactory. Equipment is addressed either by its text item_id, the key of the
 * counts, or by a numeric id, which Find first resolves to a row. A numeric id without a row gives
 * 0, an empty text or null. Init clears only the counts, so SetEquipData has to follow it.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>The equipment that the player has, and the rows of all equipment.</summary>
public sealed class EquipmentManager : TableSingleton<EquipmentManager>
{
    static readonly string[] SlotNames = ["A", "B", "C", "D"];

    readonly Dictionary<string, long> m_possessEquipmentDictionary = [];

    static BattleTables Tables => GameDataFactory.Instance.Tables;

    /// <summary>Clears the player's equipment, because another player may have logged in.</summary>
    public override void Init() => m_possessEquipmentDictionary.Clear();

    public void SetEquipData(IEnumerable<PlayerEquipment> list)
    {
        // A count replaces the stored one instead of adding to it, and equipment that the list
        // doesn't mention keeps its count. A partial list is therefore enough for an update.
        foreach (var equipment in list) m_possessEquipmentDictionary[equipment.equipmentId] = equipment.count;
    }

    public long GetPossessCount(string itemId) => m_possessEquipmentDictionary.GetValueOrDefault(itemId);
    public long GetPossessCount(int id) => Find(id) is { } row ? GetPossessCount(row.item_id) : 0;
    public bool IsExistEquipment(string itemId) => GetPossessCount(itemId) > 0;

    /// <summary>The ids of all equipment that the player has ever had, including pieces that are used up.</summary>
    public string[] GetPossessKeys() => [.. m_possessEquipmentDictionary.Keys];

    public List<string> GetMaxCountList() =>
    [
        .. GetEquipmentDictionary().Where(static entry => entry.Value.Count >= entry.Value.Cap)
            .Select(static entry => entry.Key),
    ];

    public Dictionary<string, (int Count, int Cap)> GetEquipmentDictionary()
    {
        var result = new Dictionary<string, (int, int)>();
        // Equipment without a row in the table is left out, as it has no cap; GetMaxCountList
        // therefore doesn't report it either.
        foreach (var (itemId, count) in m_possessEquipmentDictionary)
            if (Tables.EquipmentTable.GetData(itemId) is { } row) result[itemId] = (unchecked((int)count), row.val_cap);
        return result;
    }

    public string GetItemId(int id) => Find(id)?.item_id ?? "";
    /// <summary>
    /// The wallet name of equipment is its numeric id written as text, not its item_id.
    /// </summary>
    public string GetName(string walletName) => Find(cDataUtl.ToInt(walletName))?.name ?? "";
    public int GetGenerateNeedPieceCount(int id) => Find(id)?.smelting_count_1 ?? 0;
    public int GetMaxLevel(int id) => Find(id)?.max_level ?? 0;
    public int GetLevel(int rarity, long totalExp) => Tables.EquipmentCostExpTable.GetLevel(rarity, totalExp);
    public long GetDifferenceExp(int rarity, int targetLevel, long totalExp) =>
        Tables.EquipmentCostExpTable.GetDifferenceExp(rarity, targetLevel, totalExp);
    public int GetNextExpRate(int rarity, int targetLevel, long totalExp) =>
        Tables.EquipmentCostExpTable.GetNextExpRate(rarity, targetLevel, totalExp);
    /// <summary>
    /// Only the first pattern with this id is used; null if there is none.
    /// </summary>
    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int patternId) =>
        Tables.EquipmentRankPatternTable.GetPatterns(patternId).FirstOrDefault();

    public EquipmentData? CreateData(string itemId) => Create(Tables.EquipmentTable.GetData(itemId));
    public EquipmentData? CreateData(int id) => Create(Find(id));
    public EquipmentData? CreateData(EquipmentBasisData? basis) => EquipmentData.Create(Tables, basis);

    public static string GetSlotName(int slotIndex)
    {
        // Slots count from 0, so 0 gives A and 3 gives D.
        if (slotIndex >= 0 && slotIndex < SlotNames.Length) return SlotNames[slotIndex];

        Log.Error($"不正なスロットインデックス{slotIndex}です。");
        return "";
    }

    cEquipment? Find(int id) => Tables.EquipmentTable.GetData(id);
    /// <summary>
    /// Equipment created from a row alone starts without experience.
    /// </summary>
    static EquipmentData? Create(cEquipment? row) => row == null ? null : new EquipmentData(Tables, row, exp: 0);
}
