using ServerData;

namespace kvo.client.player;

/// <summary>The equipment tables, and how much of each piece the player has.</summary>
public sealed class EquipmentManager : Singleton<EquipmentManager>
{
    static readonly string[] SlotNames = ["A", "B", "C", "D"];

    readonly Dictionary<string, long> m_possessEquipmentDictionary = [];
    cEquipmentTable m_equipmentTable = new();
    cEquipmentRankPatternTable m_equipmentRankPatternTable = new();
    cEquipmentCostExpTable m_equipmentCostExpTable = new();

    /// <summary>Also forgets the player: another one may have logged in.</summary>
    public void Init()
    {
        m_possessEquipmentDictionary.Clear();
        m_equipmentTable = MasterData.Table<cEquipmentTable>(MasterDataTables.FILE_NAME_EQUIPMENT_FILE);
        m_equipmentRankPatternTable = MasterData.Table<cEquipmentRankPatternTable>(MasterDataTables.FILE_NAME_EQUIPMENT_RANK_PATTERN);
        m_equipmentCostExpTable = MasterData.Table<cEquipmentCostExpTable>(MasterDataTables.FILE_NAME_EQUIPMENT_COST_EXP_TABLE);
    }

    public void SetEquipData(IEnumerable<PlayerEquipment> list)
    {
        foreach (var equipment in list) m_possessEquipmentDictionary[equipment.equipmentId] = equipment.count;
    }

    public long GetPossessCount(string itemId) => m_possessEquipmentDictionary.GetValueOrDefault(itemId);
    public long GetPossessCount(int id) => Find(id) is { } row ? GetPossessCount(row.item_id) : 0;
    public bool IsExistEquipment(string itemId) => GetPossessCount(itemId) > 0;

    /// <summary>Also of pieces that have all been used up.</summary>
    public string[] GetPossessKeys() => [.. m_possessEquipmentDictionary.Keys];

    public List<string> GetMaxCountList() => [.. GetEquipmentDictionary().Where(static entry => entry.Value.Count >= entry.Value.Cap).Select(static entry => entry.Key)];

    public Dictionary<string, (int Count, int Cap)> GetEquipmentDictionary()
    {
        var result = new Dictionary<string, (int, int)>();
        foreach (var (itemId, count) in m_possessEquipmentDictionary)
            if (m_equipmentTable.GetData(itemId) is { } row) result[itemId] = (unchecked((int)count), row.val_cap);
        return result;
    }

    public string GetItemId(int id) => Find(id)?.item_id ?? "";
    public string GetName(string walletName) => Find(cDataUtl.ToInt(walletName))?.name ?? "";
    public int GetGenerateNeedPieceCount(int id) => Find(id)?.smelting_count_1 ?? 0;
    public int GetMaxLevel(int id) => Find(id)?.max_level ?? 0;
    public int GetLevel(int rarity, long totalExp) => m_equipmentCostExpTable.GetLevel(rarity, totalExp);
    public long GetDifferenceExp(int rarity, int targetLevel, long totalExp) => m_equipmentCostExpTable.GetDifferenceExp(rarity, targetLevel, totalExp);
    public int GetNextExpRate(int rarity, int targetLevel, long totalExp) => m_equipmentCostExpTable.GetNextExpRate(rarity, targetLevel, totalExp);
    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int patternId) => m_equipmentRankPatternTable.GetPatterns(patternId).FirstOrDefault();

    public EquipmentData? CreateData(string itemId) => Create(m_equipmentTable.GetData(itemId), 0);
    public EquipmentData? CreateData(int id) => Create(Find(id), 0);
    public EquipmentData? CreateData(EquipmentBasisData? basis) => basis == null ? null : Create(m_equipmentTable.GetData(basis.Id), basis.Exp);

    public static string GetSlotName(int slotIndex)
    {
        if (slotIndex >= 0 && slotIndex < SlotNames.Length) return SlotNames[slotIndex];

        Log.Error($"不正なスロットインデックス{slotIndex}です。");
        return "";
    }

    cEquipment? Find(int id) => m_equipmentTable.GetData(id);
    static EquipmentData? Create(cEquipment? row, long exp) => row == null ? null : new EquipmentData(row, exp);
}
