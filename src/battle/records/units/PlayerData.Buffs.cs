/*
 * Collects the effects of abilities in a BuffParamData, from which ApplyBuffParam calculates the
 * unit's fields anew. The private methods belong to Setup, which calls them once the values of the
 * level are there: first the unit's own abilities, then its gear. The public methods for the deck
 * and the quest continue from the values that Setup left. Results overwrite the fields, so calling
 * one of them twice adds its effects twice.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;

namespace kvo.battle;

/// <summary>
/// What abilities and gear add to a unit's values. Its own always count. Those of the deck and of the quest are added
/// once to the battle's copies of the units, and aren't stored.
/// </summary>
public partial class PlayerData
{
    /// <summary>
    /// Applies the abilities of all units in the deck, including this one, and then those that only affect the unit
    /// itself.
    /// </summary>
    public void ApplyOrganizationBuff(IEnumerable<CharacterDataBase> ownerDataList)
    {
        // One collection for the whole deck, applied once at the end, so that no unit's effects
        // are calculated on top of another's.
        var buffs = new BuffParamData();
        foreach (var owner in ownerDataList) ApplyOrganizationBuff(owner, buffs);
        // The loop only takes effects on all friends, so those for the owner alone are added here,
        // and only from this unit's abilities. Its effects on all friends count only if it is in
        // ownerDataList itself.
        buffs.Add(CreateBuff(
            GetAbilityList(), this, TalentDefine.TriggerTiming.Organize, TalentDefine.RangeType.Owner));
        ApplyBuffParam(buffs);
    }

    /// <summary>
    /// Applies the effects of one unit at once. Called for several units in turn, each call starts
    /// from the result of the one before, unlike the overload for a whole deck.
    /// </summary>
    public void ApplyOrganizationBuff(CharacterDataBase ownerData)
    {
        var buffs = new BuffParamData();
        ApplyOrganizationBuff(ownerData, buffs);
        ApplyBuffParam(buffs);
    }

    /// <summary>Collects the effects of one unit's abilities.</summary>
    public void ApplyOrganizationBuff(CharacterDataBase ownerData, BuffParamData buffs) =>
        buffs.Add(CreateBuff(
            ownerData.GetAbilityList(), ownerData, TalentDefine.TriggerTiming.Organize,
            TalentDefine.RangeType.FriendAll));

    /// <summary>Applies an ability of the quest.</summary>
    public void ApplyStatusBuff(Ability ability)
    {
        // An ability of the quest has no owner, hence null. Effects on friends and on everyone are
        // collected before a single calculation.
        var buffs = new BuffParamData();
        buffs.Add(CreateBuff(ability, null, TalentDefine.TriggerTiming.Status, TalentDefine.RangeType.FriendAll));
        buffs.Add(CreateBuff(ability, null, TalentDefine.TriggerTiming.Status, TalentDefine.RangeType.All));
        ApplyBuffParam(buffs);
    }

    /// <summary>
    /// The result is lazy: the abilities are only evaluated when it is enumerated, and again with
    /// each enumeration.
    /// </summary>
    public IEnumerable<BuffParam> CreateBuff(
        IEnumerable<Ability> abilities, CharacterDataBase? ownerData, TalentDefine.TriggerTiming timing,
        TalentDefine.RangeType rangeType) =>
        abilities.SelectMany(ability => CreateBuff(ability, ownerData, timing, rangeType));

    /// <summary>
    /// ownerData is the unit that has the ability; this unit is the one that receives the effect.
    /// </summary>
    public IEnumerable<BuffParam> CreateBuff(
        Ability ability, CharacterDataBase? ownerData, TalentDefine.TriggerTiming timing,
        TalentDefine.RangeType rangeType) =>
        ability.CreateParamBuff(timing, rangeType, ownerData, this);

    public void ApplyBuffParam(BuffParamData buffs)
    {
        // Attack count and target number are missing here because PlayerData reads them directly
        // from its class and has no field for them.
        m_cost = buffs.CalcParamNum(m_cost, BuffTarget.SummonCost);
        m_life = buffs.CalcParamNum(m_life, BuffTarget.Life);
        m_power = buffs.CalcParamNum(m_power, BuffTarget.Power);
        m_defense = buffs.CalcParamNum(m_defense, BuffTarget.Defense);
        m_magicDefense = buffs.CalcParamNum(m_magicDefense, BuffTarget.MagicDefense);
        m_attackRange = buffs.CalcParamNum(m_attackRange, BuffTarget.AttackRange);
        m_attackSpeed = buffs.CalcParamNum(m_attackSpeed, BuffTarget.AttackSpeed);
        m_attackInterval = buffs.CalcParamNum(m_attackInterval, BuffTarget.AttackInterval);
        m_blockNum = buffs.CalcParamNum(m_blockNum, BuffTarget.BlockNum);
        m_moveSpeed = buffs.CalcParamNum(m_moveSpeed, BuffTarget.MoveSpeed);
        // The buffs are calculated on a neutral 100 and the result scales the present rate: if 100
        // becomes 50, a rate of 80 becomes 40.
        SkillFirstWaitRate = SkillFirstWaitRate * buffs.CalcParamNum(100, BuffTarget.SkillFirstWaitRate) / 100;
        m_additionalSummonType =
            (eSummonPointType)buffs.CalcParamNum((int)m_additionalSummonType, BuffTarget.AdditionalSummonType);
        // The table holds the target for each kind of resistance, so a kind that is added there is
        // calculated here without a further change.
        foreach (var (type, target) in CharacterStatusResistance.Buffs)
            StatusResistance.Set(type, buffs.CalcParamNum(StatusResistance.Get(type), target));
    }

    /// <summary>Applies all abilities. Each kind uses the values that result from the previous one.</summary>
    void ApplyStatusBuff()
    {
        // The order is awakened, race, carried. Each call stores its results before the next one
        // starts, so a swap can change the values. Support units have no awakened abilities, as in
        // GetAbilityDataList.
        if (!IsBom) ApplyOwn(GetAwakingAbilityDataList());
        if (MainTribeAbilityData is { } ofTribe) ApplyOwn([ofTribe]);
        ApplyOwn(GetActivateSubSkillAbilityDataList());
    }

    void ApplyOwn(IEnumerable<cAbilityData> rows)
    {
        // The array evaluates the lazy effects once, before any field changes, and makes it
        // possible to see whether there are any.
        BuffParam[] own =
            [.. CreateBuff(
                rows.Select(row => new Ability(Tables, row, this)), this, TalentDefine.TriggerTiming.Status,
                TalentDefine.RangeType.Owner)];
        // Without effects the fields stay untouched and no calculation is needed.
        if (own.Length == 0) return;

        var buffs = new BuffParamData();
        buffs.Add(own);
        ApplyBuffParam(buffs);
    }

    void ApplyEquipment()
    {
        // OfType leaves out the empty places, which are null.
        foreach (var equipment in m_equipmentData.OfType<EquipmentData>())
        {
            // Gear is added after the unit's own abilities, so they don't increase it: if they
            // raise life from 1000 to 1100, gear with 200 leads to 1300. Buffs of the deck and the
            // quest come later and start from this sum.
            m_life += equipment.Life;
            m_power += equipment.Power;
            m_defense += equipment.Defense;
            m_magicDefense += equipment.MagicResist;
            m_attackRange += equipment.Range;
            m_attackSpeed += equipment.AttackSpeed;
            m_attackInterval += equipment.AttackInterval;
        }
    }
}
