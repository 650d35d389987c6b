namespace kvo.battle;

/// <summary>
/// One effect of an ability or a skill, with the numbers of its level. What it does is made when a battle first asks:
/// lists and texts make thousands of talents that never fight.
/// </summary>
public sealed class Talent(
    cAbilityTalent row, float maxParamRate,
    BuffParamData.BuffTiming buffTiming = BuffParamData.BuffTiming.Normal,
    eSimultaneousPattern pattern = eSimultaneousPattern.Single)
{
    IReadOnlyList<Talent> m_sameGroup = [];
    BattleObject? m_ownerObject;
    CharacterDataBase? m_ownerData;

    /// <summary>Made when somebody asks first, even if he only looks.</summary>
    [NotState]
    InvokingCondition? m_triggerCondition;
    TalentAction? m_action;

    /// <summary>How often it has acted. Limits compare with it as long as the talent exists.</summary>
    public int ActivateCount { get; private set; }

    /// <summary>It belongs to whoever is given it, not to whose ability it stands in.</summary>
    public bool IsGiven => GetGiveIndex() > 0;

    /// <summary>Under which number it is given; -1 for one that isn't.</summary>
    public int GetGiveIndex() => TriggerCondition.GetNum(eTalentCondType.GiveTalent);

    /// <summary>What it does; null for a kind that nobody knows.</summary>
    public TalentAction? Action => m_action ?? CreateAction();

    /// <summary>Without a row: for systems that give talents by themselves.</summary>
    public static Talent Create(TalentDefine.Type type, Trigger timing, params int[] nums)
    {
        var row = new cAbilityTalent { talentId = (int)type, timing = (int)timing };
        row.AddParam(nums);
        return new(row, 0f);
    }

    /// <summary>The same for somebody else, who has still to be named.</summary>
    public Talent Clone() => new(row, maxParamRate, buffTiming, pattern);

    /// <summary>The talents of the same ability or skill, itself among them.</summary>
    internal void SetSameTalents(IReadOnlyList<Talent> talents) => m_sameGroup = talents;

    /// <summary>Now it fights.</summary>
    public void SetOwnerData(BattleObject owner)
    {
        SetOwnerData(owner, owner.Data);
        Prepare();
    }

    /// <summary>
    /// What it does is made here and not at its first event, so that nobody changes the battle by looking at it first,
    /// and no step in the middle of it costs memory.
    /// </summary>
    internal void Prepare()
    {
        m_triggerCondition ??= CreateTriggerCondition();
        m_action ??= CreateAction();
    }

    /// <summary>For somebody who isn't on the field.</summary>
    public void SetOwnerData(CharacterDataBase? owner) => SetOwnerData(null, owner);

    /// <summary>0 where the row has no such number.</summary>
    public int GetParam(int index, int subIndex = 0)
    {
        int[] numbers = index < row.param.Count ? row.param[index].num : [];
        if (subIndex >= numbers.Length) return 0;

        // A highest value of 0 means that the number doesn't grow.
        int highest = index < row.maxParam.Count && subIndex < row.maxParam[index].num.Length
            ? row.maxParam[index].num[subIndex] : 0;
        return highest == 0
            ? numbers[subIndex] : StableMath.ToInt(highest * maxParamRate + (1f - maxParamRate) * numbers[subIndex]);
    }

    // Hot: every talent of everybody, twice in every step.
    /// <summary>
    /// Offers it for an event. If it fits, the executor has it from then on and it acts, if it does so at once. One
    /// that is passive leaves the executor when it no longer fits, and what it did is undone.
    /// </summary>
    /// <param name="isGiveAction">By whoever was given it; nobody else can offer it.</param>
    /// <param name="isGiveEnable">The gift is still on.</param>
    public bool RegistExeTalentData(
        TalentExecutor executor, Trigger timing, in TalentCall call, bool isGiveAction = false,
        bool isGiveEnable = false)
    {
        if (Action is not { } action || action.TriggerTiming != timing || (IsGiven && !isGiveAction)) return false;

        var target = TriggerCondition.HasGuestCondition ? call.Guest : call.Owner;
        if (!TriggerCondition.Check(call.Battle, target, target?.Data) || (isGiveAction && !(isGiveEnable && IsGiven)))
        {
            if (TalentDefine.IsPassiveType(timing)) executor.Remove(this);
            return false;
        }
        if (TriggerCondition.IsLimitReached(ActivateCount)) return false;

        if (executor.Add(this)) Execute(Activate.Instant, call);
        return true;
    }

    public void UnloadExeTalent(TalentExecutor executor) => executor.Remove(this);

    /// <summary>Undoes what it did.</summary>
    public void Deactivate() => m_action?.Deactivate();

    /// <summary>Whether it would act on them; asking changes nothing.</summary>
    public bool TestActivateCondition(in TalentCall call) => Action?.TestActivateCondition(call) ?? false;

    /// <summary>
    /// What it does to a value before a battle begins, if it is asked at the right moment and both characters fit.
    /// </summary>
    public BuffParam? CreateBuffParam(
        Trigger timing, TalentDefine.RangeType rangeType, CharacterDataBase? ownerData, CharacterDataBase guestData)
    {
        if (row.timing != (int)timing || row.range != (int)rangeType
            || ((eBuffType)row.talentId).GetBuffData() is not { } data) return null;

        return TriggerCondition.Test(ownerData) && new InvokingCondition(row.activeData).Test(guestData)
            ? new BuffParam(data, BuffParamData.BuffTiming.Normal, GetParam(0))
            : null;
    }

    /// <summary>
    /// What it would change of its owner's values while it acts; null when it does something else. Asking changes
    /// nothing.
    /// </summary>
    public BuffParam? PreviewOwnBuff(BattleObject owner)
    {
        if (Action is not { TriggerTiming: Trigger.Passive } || ((eBuffType)row.talentId).GetBuffData() is not { } data)
            return null;

        var call = owner.Call(guest: owner);
        if (row.range == (int)TalentDefine.RangeType.Guest || !TriggerCondition.Test(owner)
            || !TestActivateCondition(call)) return null;

        var what = new BuffParamData.Params(
            buffTiming, GetParam(0), (BuffParamData.ReferenceType)GetParam(2), GetParam(2, 1));
        return new(data, what, owner: owner as Character);
    }

    internal void Execute(Activate timing, in TalentCall call)
    {
        if (m_action is { } action && action.ActivateTiming == timing && action.Execute(call, ActivateCount))
            ActivateCount++;
    }

    void SetOwnerData(BattleObject? owner, CharacterDataBase? data)
    {
        (m_ownerObject, m_ownerData) = (owner, data);
        m_triggerCondition?.SetOwnerData(owner, data);
        m_action?.SetOwnerData(owner, data);
    }

    InvokingCondition TriggerCondition => m_triggerCondition ??= CreateTriggerCondition();
    InvokingCondition CreateTriggerCondition() => new(row.triggerData, m_ownerObject, m_ownerData);

    internal void Ask(Activate timing, in TalentCall call)
    {
        if (m_action is { } action && action.ActivateTiming == timing) action.Ask(call, ActivateCount);
    }

    TalentAction? CreateAction()
    {
        if (TalentActions.GetTalentAction(row.talentId) is not { } action) return null;

        action.Setup(row, CreateParam(), buffTiming, pattern, m_sameGroup);
        action.SetOwnerData(m_ownerObject, m_ownerData);
        return m_action = action;
    }

    /// <summary>The row's own numbers where none of them grows.</summary>
    int[][] CreateParam()
    {
        int[][] param = new int[row.param.Count][];
        for (int i = 0; i < param.Length; i++)
        {
            param[i] = row.param[i].num;
            if (i >= row.maxParam.Count) continue;

            param[i] = new int[param[i].Length];
            for (int j = 0; j < param[i].Length; j++) param[i][j] = GetParam(i, j);
        }
        return param;
    }
}
