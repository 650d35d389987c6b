namespace kvo.battle;

/// <summary>One effect of an ability or a skill, with the numbers of its level.</summary>
public sealed partial class Talent(cAbilityTalent row, float maxParamRate)
{
    readonly int[][] m_param = [.. row.param.Select((level, i) => Mix(level.num, row.maxParam.ElementAtOrDefault(i)?.num ?? [], maxParamRate))];

    /// <summary>A token that it brings, or -1.</summary>
    public int ExtraTokenIndex => (TalentDefine.Type)row.talentId is TalentDefine.Type.TokenOwner or TalentDefine.Type.TokenSummon ? GetParam(0) : -1;

    /// <summary>0 where the row has no such number.</summary>
    public int GetParam(int index, int subIndex = 0) => index < m_param.Length && subIndex < m_param[index].Length ? m_param[index][subIndex] : 0;

    /// <summary>What it does to a value before a battle begins, if it is asked at the right moment and both characters fit.</summary>
    public BuffParam? CreateBuffParam(TalentDefine.TriggerTiming timing, TalentDefine.RangeType rangeType, CharacterDataBase? ownerData, CharacterDataBase guestData)
    {
        if (row.timing != (int)timing || row.range != (int)rangeType || ((eBuffType)row.talentId).GetBuffData() is not { } data) return null;

        return new InvokingCondition(row.triggerData).Check(ownerData) && new InvokingCondition(row.activeData).Check(guestData)
            ? new BuffParam(data, BuffParamData.BuffTiming.Normal, GetParam(0))
            : null;
    }

    /// <summary>A highest value of 0 means that the number doesn't grow.</summary>
    static int[] Mix(int[] lowest, int[] highest, float rate) =>
        [.. lowest.Select((number, i) => highest.ElementAtOrDefault(i) is var max and not 0 ? (int)(max * rate + (1f - rate) * number) : number)];
}
