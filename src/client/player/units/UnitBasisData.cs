/*
 * Holds the player's values of a unit, filled from the server's record by Init, which the
 * constructor calls. The properties can be set afterwards without changing the record's own
 * fields, and Since and GetOriginCloneData still answer from that record. SimulateReinforce
 * changes a Clone instead of the unit itself. cUnitFactoryExpand combines these values with card
 * and class to make a PlayerData or BomData.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>The player's own values of one unit. Everything else is on its card.</summary>
public sealed class UnitBasisData
{
    /// <summary>
    /// The record last passed to Init. Clone shares it with the copy.
    /// </summary>
    PlayerUnit m_originData = new();

    public UnitBasisData(PlayerUnit baseData) => Init(baseData, isFriendUnit: false);

    /// <summary>When the player got the unit.</summary>
    public DateTime Since => m_originData.createDt;
    public int InvId { get; set; }
    public int CharaId { get; set; }
    public long LevelExp { get; set; }
    public long CostLevelExp { get; set; }
    public long SkillLevelExp { get; set; }
    public SkillBasisData[] Skills { get; set; } = [];
    public int ActiveSkillIndex { get; set; }
    public int ActiveRentalUnitSkillIndex { get; set; }
    public int AbilityLevel { get; set; }
    public int Rank { get; set; }
    public int MaxAwakingCost { get; set; }

    /// <summary>Whether the unit has all awakening points, so that another copy would bring none.</summary>
    public bool IsMaxAwakePoint => MaxAwakingCost >= MostAwakePoints;
    public static int MostAwakePoints =>
        ExtraDefine.GetDefineData(ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit);

    public int UseAwakingCost { get; set; }
    public CharacterType.DrawIllust PictureDrawIllust { get; set; }
    public CharacterType.DrawIllust SdCharaDrawIllust { get; set; }
    public CharacterType.DrawIllust IconDrawIllust { get; set; }
    public bool IsFriendUnit { get; set; }
    public EquipmentBasisData[] Equipments { get; set; } = [];
    public int[] AttachAbilityIds { get; set; } = [];
    public int[] AwakeAbilityIds { get; set; } = [];
    public int SkinId { get; set; }

    /// <summary>Whether the player has locked the unit, to protect it.</summary>
    public bool IsLocked { get; set; }

    /// <summary>
    /// Replaces all values taken from the record, so changes made to them before are lost. With
    /// null nothing happens and the earlier values stay. The constructor always passes false for
    /// isFriendUnit, so a friend's unit needs another call.
    /// </summary>
    public void Init(PlayerUnit? baseData, bool isFriendUnit)
    {
        if (baseData == null) return;

        m_originData = baseData;
        InvId = baseData.invId;
        CharaId = baseData.cardId;
        LevelExp = baseData.totalExp;
        CostLevelExp = baseData.costExp;
        SkillLevelExp = baseData.skillExp;
        // The result has SkillCount entries even if the record's lists are shorter. A missing
        // entry becomes level 0 and locked.
        Skills = [.. Enumerable.Range(0, PlayerUnit.SkillCount).Select(i => new SkillBasisData(
            baseData.skillLevels.ElementAtOrDefault(i), baseData.skillUnlocked.ElementAtOrDefault(i)))];
        AbilityLevel = baseData.abilityLevel;
        ActiveSkillIndex = baseData.skillIndex;
        ActiveRentalUnitSkillIndex = baseData.rentalSkillIndex;
        Rank = baseData.evoRank;
        MaxAwakingCost = baseData.primePtAll;
        UseAwakingCost = baseData.primePtUsd;
        PictureDrawIllust = (CharacterType.DrawIllust)baseData.pictureDrawIllust;
        SdCharaDrawIllust = (CharacterType.DrawIllust)baseData.sdCharaDrawIllust;
        IconDrawIllust = (CharacterType.DrawIllust)baseData.iconDrawIllust;
        IsFriendUnit = isFriendUnit;
        Equipments =
        [
            .. baseData.equipment.Select(
                static equipment => new EquipmentBasisData(equipment.equipmentId, equipment.exp)),
        ];
        AttachAbilityIds = baseData.attachAbilityIds;
        AwakeAbilityIds = [.. baseData.enableAwakingAbilityIds];
        SkinId = baseData.skinId;
        IsLocked = baseData.isProtected;
    }

    /// <summary>
    /// A slot outside the array counts as empty, so callers needn't check the range first.
    /// </summary>
    public bool IsEquippedSlot(int slot) => slot >= 0 && slot < Equipments.Length && Equipments[slot].IsEquipped;

    /// <summary>
    /// MemberwiseClone alone would share the arrays, so these get their own and an entry can be
    /// replaced in one unit only. The entries are still the same objects, so setting a Level in
    /// Skills shows in both.
    /// </summary>
    public UnitBasisData Clone()
    {
        var copy = (UnitBasisData)MemberwiseClone();
        copy.Skills = [.. Skills];
        copy.Equipments = [.. Equipments];
        copy.AttachAbilityIds = [.. AttachAbilityIds];
        return copy;
    }

    /// <summary>
    /// Returns the values as the record has them, without what was set on the properties since
    /// Init.
    /// </summary>
    public PlayerUnit GetOriginCloneData() => m_originData.Clone();

    /// <summary>Calculates the unit after a level-up, without changing it.</summary>
    public UnitBasisData SimulateReinforce(long addLevelExp, long addSkillExp, long addCostExp)
    {
        // The amounts are plain numbers, so adding them to the copy leaves this unit as it was.
        var copy = Clone();
        copy.LevelExp += addLevelExp;
        copy.SkillLevelExp += addSkillExp;
        copy.CostLevelExp += addCostExp;
        return copy;
    }
}
