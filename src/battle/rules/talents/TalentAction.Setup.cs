using Range = kvo.database.TalentDefine.Range;
using RangeType = kvo.database.TalentDefine.RangeType;
using Target = kvo.database.TalentDefine.Target;

namespace kvo.battle;

/// <summary>The content of the talent's row.</summary>
public abstract partial class TalentAction
{
    /// <summary>If nobody has changed them, these are the arrays of the table itself.</summary>
    int[][] m_param = [];
    string[] m_paramText = [];
    IReadOnlyList<Talent> m_sameGroupTalents = [];

    /// <summary>A value of <see cref="TalentDefine.Type"/> or, up to 1000, of <see cref="eBuffType"/>.</summary>
    protected int ActionType { get; private set; }

    /// <summary>The event that it reacts to; None for a row that lacks numbers.</summary>
    public Trigger TriggerTiming { get; private set; }
    public Activate ActivateTiming { get; private set; }

    /// <summary>The condition for its targets.</summary>
    protected InvokingCondition ActivateCondition { get; private set; } = new();

    protected BuffParamData.BuffTiming BuffTiming { get; private set; }
    protected RangeType RangeType { get; private set; }
    protected Range Range { get; private set; }
    protected Target Target { get; private set; }

    /// <summary>How it is combined with others that stop the clock.</summary>
    protected eSimultaneousPattern SimultaneousPattern { get; private set; }

    /// <summary>A number of the row; 0 if the row doesn't have it.</summary>
    public int GetParam(int index, int subIndex = 0) =>
        index < m_param.Length && subIndex < m_param[index].Length ? m_param[index][subIndex] : 0;

    /// <summary>Changes a number for this talent alone.</summary>
    protected void ChangeParam(int index, int subIndex, int param)
    {
        if (!IsParamSubLengthOver(index, subIndex)) return;

        m_param[index] = [.. m_param[index]];
        m_param[index][subIndex] = param;
    }

    protected bool IsParamLengthOver(int length) => m_param.Length > length;
    protected bool IsParamSubLengthOver(int index, int subLength) =>
        index < m_param.Length && m_param[index].Length > subLength;

    /// <summary>A text of the row; empty if the row doesn't have it.</summary>
    protected string GetParamText(int index) => m_paramText.ElementAtOrDefault(index) ?? "";

    /// <summary>The talents of the same ability or skill that are lent under this number.</summary>
    protected List<Talent> GetGiveTypeTalent(int index) =>
        [.. m_sameGroupTalents.Where(talent => talent.GetGiveIndex() == index)];

    /// <param name="param">The numbers for the talent's level.</param>
    internal void Setup(
        cAbilityTalent row, int[][] param, BuffParamData.BuffTiming buffTiming, eSimultaneousPattern pattern,
        IReadOnlyList<Talent> sameGroupTalents)
    {
        if (param.Length < ParamRequiredCount) return;

        ActionType = row.talentId;
        m_param = param;
        m_paramText = row.paramText;
        m_sameGroupTalents = sameGroupTalents;
        BuffTiming = buffTiming;
        SimultaneousPattern = pattern;
        ActivateCondition = new(row.activeData);
        SetupRange((RangeType)row.range);
        TriggerTiming = (Trigger)row.timing switch
        {
            Trigger.Manual => ManualTriggerTiming,
            Trigger.Passive => PassiveTriggerTiming,
            var timing => timing,
        };
        ActivateTiming = GetActivateTiming(TriggerTiming);
    }

    void SetupRange(RangeType type)
    {
        RangeType = type;
        (Range, Target, var kind) = type switch
        {
            RangeType.Owner => (Range.Single, Target.Owner, eTalentCondType.None),
            RangeType.Guest => (Range.Single, Target.Guest, eTalentCondType.None),
            RangeType.FriendInRange => (Range.Multi, Target.Owner, eTalentCondType.IsPlayerUnit),
            RangeType.EnemyInRange => (Range.Multi, Target.Owner, eTalentCondType.IsEnemyUnit),
            RangeType.TokenInRange => (Range.Multi, Target.Owner, eTalentCondType.IsToken),
            RangeType.BossInRange => (Range.Multi, Target.Owner, eTalentCondType.IsBoss),
            RangeType.InRange => (Range.Multi, Target.Owner, eTalentCondType.None),
            RangeType.FriendAll => (Range.All, Target.Owner, eTalentCondType.IsPlayerUnit),
            RangeType.EnemyAll => (Range.All, Target.Owner, eTalentCondType.IsEnemyUnit),
            RangeType.TokenAll => (Range.All, Target.Owner, eTalentCondType.IsToken),
            RangeType.OwnerToken => (Range.All, Target.Owner, eTalentCondType.IsOwnerToken),
            RangeType.All => (Range.All, Target.Owner, eTalentCondType.None),
            _ => (Range.Single, Target.None, eTalentCondType.None),
        };
        if (kind != eTalentCondType.None) ActivateCondition.Add(kind, 1);
    }
}
