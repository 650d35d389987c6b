/*
 * Turns the server's two messages, for a unit and for a support unit, into one client record. Each
 * constructor sets only what its message has, and the field initializers supply the rest, so a
 * support unit keeps four empty equipments and a single skill. Small helpers convert ids, skill
 * numbers and times on the way.
 */
using kvo.api;

namespace ServerData;

/// <summary>One unit or support unit of the player, as the server describes it.</summary>
public sealed class PlayerUnit
{
    public const int SkillCount = 3;
    const int SecondSkillOpen = 1, ThirdSkillOpen = 2;

    public int invId;
    public int cardId;
    public long totalExp, costExp, skillExp;
    public int totalLevel, costLevel;
    public int[] skillLevels = [1];
    public bool[] skillUnlocked = [true];

    /// <summary>The skill that the unit uses in the player's battles, and the one for friends who borrow it.</summary>
    public int skillIndex, rentalSkillIndex;

    /// <summary>The level of a support unit's ability.</summary>
    public int abilityLevel = 1;
    public int evoRank;
    public int primePtAll, primePtUsd;
    public PlayerEquipment[] equipment = [new(), new(), new(), new()];
    public int[] attachAbilityIds = new int[4];
    public int[] haveAwakingAbilityIds = [];
    public int[] enableAwakingAbilityIds = [];
    public int pictureDrawIllust, sdCharaDrawIllust, iconDrawIllust;
    public DateTime createDt = ClientTime.Now, updateDt = ClientTime.Now;
    public int skinId;

    /// <summary>Whether the player has locked the unit, to protect it.</summary>
    public bool isProtected;

    public PlayerUnit() { }

    public PlayerUnit(kvo.api.PlayerUnit unit)
    {
        invId = Instance(unit.instance_id);
        cardId = unit.card_id;
        // The server sends one total, which all three fields share; the same goes for the level
        // below.
        totalExp = costExp = skillExp = unit.t_exp;
        evoRank = unit.rank;
        totalLevel = costLevel = unit.r_unit_lv;
        skillLevels = [unit.exskill_lv, unit.exskill_lv_2, unit.exskill_lv_3];
        // The first skill is open in any case; the other two have a bit each. Flags of 2 open the
        // first and third.
        skillUnlocked = [true, (unit.flags & SecondSkillOpen) != 0, (unit.flags & ThirdSkillOpen) != 0];
        // Skill 1 becomes index 0. The result is clamped, so 0 also gives 0, and 5 gives 2, the
        // last index.
        skillIndex = Index(unit.primary_exskill);
        rentalSkillIndex = Index(unit.rental_exskill);
        primePtAll = unit.upa?.all_pt ?? 0;
        primePtUsd = unit.upa?.used_pt ?? 0;
        enableAwakingAbilityIds = unit.upa?.skills ?? [];
        // Without this part of the message, the four zeros of the initializer stay.
        if (unit.aa is { } attached) attachAbilityIds = [attached.s1, attached.s2, attached.s3, attached.s4];
        var gear = unit.gear_set;
        equipment = [Equipment(1, gear?.A), Equipment(2, gear?.B), Equipment(3, gear?.C), Equipment(4, gear?.D)];
        skinId = unit.skin;
        isProtected = unit.is_protected;
        createDt = Time(unit.created_at);
        updateDt = Time(unit.updated_at);
    }

    public PlayerUnit(PlayerBom bom)
    {
        invId = Instance(bom.instance_id);
        cardId = bom.card_id;
        // One entry only, unlike the three of a unit, so indexes above 0 are out of range here.
        skillLevels = [bom.exskill_lv];
        abilityLevel = bom.passive_lv;
        createDt = Time(bom.created_at);
        updateDt = Time(bom.updated_at);
    }

    public PlayerUnit Clone()
    {
        var copy = (PlayerUnit)MemberwiseClone();
        // MemberwiseClone copies only references to arrays. With its own array, the copy can get
        // another equipment in a slot without changing this unit; the equipment objects and the
        // other arrays remain shared.
        copy.equipment = [.. equipment];
        return copy;
    }

    /// <summary>The index of a skill. The server counts skills from 1.</summary>
    static int Index(int skill) => Math.Clamp(skill - 1, 0, SkillCount - 1);
    /// <summary>
    /// An id of 0 becomes -1; others stay as they are.
    /// </summary>
    static int Instance(int id) => id == 0 ? -1 : id;
    /// <summary>
    /// Falls back to the present when the conversion gives null, because the date fields can't be
    /// null.
    /// </summary>
    static DateTime Time(long seconds) => ClientTime.FromWire(seconds) ?? ClientTime.Now;
    static PlayerEquipment Equipment(int slot, int? id) =>
        new() { invId = slot, equipmentId = EquipmentManager.Instance.GetItemId(id ?? 0) };
}
