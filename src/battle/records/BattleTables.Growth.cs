namespace kvo.battle;

/// <summary>Everything about a unit's growth that needs several tables.</summary>
public sealed partial class BattleTables
{
    readonly AttributeData m_noAttribute = new();

    /// <summary>The row of an attribute; an empty one when there is none.</summary>
    public AttributeData GetAttribute(int id) => AttrTable.GetData(id) ?? m_noAttribute;

    public Rarity GetRarity(int rarityId) => RarityTable[rarityId];

    /// <summary>The row of a rarity. Cards without one count as the lowest.</summary>
    public int GetRarityId(CharacterType.RarityType rarity)
    {
        var name = Enum.GetName(rarity == CharacterType.RarityType.Unknown ? CharacterType.RarityType.R : rarity);
        if (name == null) Log.Error($"存在しないレアリティ{(int)rarity}");
        return RarityTable[name ?? ""].id;
    }

    public cJobData? GetJobData(int id, int rank) => JobDataTable.GetData(id + rank);
    public int GetMaxLevel(int rarityId, int rank) =>
        (int)GetRarity(rarityId).maxLevel + UnitRankInfoTable.GetData(rank).addMaxLevel;

    /// <summary>The total experience of a unit when it reaches a level.</summary>
    public long GetUnitExp(int unitId, int level, eBattleObjectType type) =>
        UnitExperience.GetExp(RarityOf(unitId, type), level);

    /// <summary>The first class rank in which a unit can have that level; 0 when there is none.</summary>
    public int GetUnitRank(int unitId, int level, eBattleObjectType type)
    {
        int rarity = RarityOf(unitId, type);
        for (int i = 0; i < UnitRankInfoTable.table.Length; i++)
            if (GetMaxLevel(rarity, i) >= level) return UnitRankInfoTable.table[i].rank;
        return 0;
    }

    /// <summary>The gear that the unit's class asks for.</summary>
    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int unitId, int evoRank) =>
        m_unitCards.TryGetValue(unitId, out var card) && GetJobData(card.classId, evoRank) is { } job
            ? EquipmentRankPatternTable.GetPatterns(job.equipmentPattern).FirstOrDefault()
            : null;

    /// <summary>Whether the costume may not be shown, although players can have it.</summary>
    public bool IsRestrictedCostumeResourceId(int resourceId) =>
        Array.Find(UnitSkinTable.table, costume => costume.resource_id == resourceId) is { is_restricted: true };

    /// <summary>The factor for damage.</summary>
    public float GetAttributeRate(CharacterType.AttributeResult attributeResult) => attributeResult switch
    {
        CharacterType.AttributeResult.Advantage =>
            GetDefineData(ExtraDefine.Int.Game_PlayerProp_AdvantageAttributeRate) / 100f,
        CharacterType.AttributeResult.Disadvantage =>
            GetDefineData(ExtraDefine.Int.Game_PlayerProp_DisadvantageAttributeRate) / 100f,
        _ => 1f,
    };

    int RarityOf(int unitId, eBattleObjectType type) => GetUnitCard(unitId, type)?.rarityId ?? 0;
}
