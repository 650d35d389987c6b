namespace kvo.battle;

/// <summary>
/// An effect of an ability or a skill, with the numbers of its level. The object that acts is only created in a
/// battle, because lists and texts create thousands of talents that never act.
/// </summary>
public sealed class Talent(
    cAbilityTalent row, float maxParamRate,
    BuffParamData.BuffTiming buffTiming = BuffParamData.BuffTiming.Normal,
    eSimultaneousPattern pattern = eSimultaneousPattern.Single)
{
    IReadOnlyList<Talent> m_sameGroup = [];
    BattleObject? m_ownerObject;
    CharacterDataBase? m_ownerData;

    /// <summary>Created when it is first needed.</summary>
    [NotState]
    InvokingCondition? m_triggerCondition;
    TalentAction? m_action;

    /// <summary>How often it has acted. Limits compare with this for as long as the talent exists.</summary>
    public int ActivateCount { get; private set; }

    /// <summary>Whether it is lent to others instead of acting for its owner.</summary>
    public bool IsGiven => GetGiveIndex() > 0;

    /// <summary>The number under which it is lent; -1 if it isn't.</summary>
    public int GetGiveIndex() => TriggerCondition.GetNum(eTalentCondType.GiveTalent);

    /// <summary>The object that acts; null for an unknown kind.</summary>
    public TalentAction? Action => m_action ?? CreateAction();

    /// <summary>Creates a talent without a row, for rules that give talents by themselves.</summary>
    public static Talent Create(TalentDefine.Type type, Trigger timing, params int[] nums)
    {
        var row = new cAbilityTalent { talentId = (int)type, timing = (int)timing };
        row.AddParam(nums);
        return new(row, 0f);
    }

    /// <summary>A copy for another owner, who has to be set.</summary>
    public Talent Clone() => new(row, maxParamRate, buffTiming, pattern);

    /// <summary>Sets all talents of the same ability or skill, including this one.</summary>
    internal void SetSameTalents(IReadOnlyList<Talent> talents) => m_sameGroup = talents;

    /// <summary>Sets the fighter to whom it belongs.</summary>
    public void SetOwnerData(BattleObject owner)
    {
        SetOwnerData(owner, owner.Data);
        Prepare();
    }

    /// <summary>
    /// Creates the object that acts. This is done before its first event, so that looking at a talent can't change the
    /// battle, and no step allocates memory.
    /// </summary>
    internal void Prepare()
    {
        m_triggerCondition ??= CreateTriggerCondition();
        m_action ??= CreateAction();
    }

    /// <summary>Sets an owner who isn't on the field.</summary>
    public void SetOwnerData(CharacterDataBase? owner) => SetOwnerData(null, owner);

    /// <summary>A number of the row; 0 if the row doesn't have it.</summary>
    public int GetParam(int index, int subIndex = 0)
    {
        int[] numbers = index < row.param.Count ? row.param[index].num : [];
        if (subIndex >= numbers.Length) return 0;

        // If the highest value is 0, the number doesn't grow.
        int highest = index < row.maxParam.Count && subIndex < row.maxParam[index].num.Length
            ? row.maxParam[index].num[subIndex] : 0;
        return highest == 0
            ? numbers[subIndex] : StableMath.ToInt(highest * maxParamRate + (1f - maxParamRate) * numbers[subIndex]);
    }

    // Hot: every talent of everybody, twice in every step.
    /// <summary>
    /// Offers an event to the talent. If the event suits it, it is added to the executor, and acts at once if it
    /// belongs to that moment. A passive talent is removed and its effect is undone when its conditions are no longer
    /// true.
    /// </summary>
    /// <param name="isGiveAction">Whether the call comes from a fighter to whom the talent is lent. Lent talents act
    /// only then.</param>
    /// <param name="isGiveEnable">Whether the talent is still lent.</param>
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

    /// <summary>Undoes its effect.</summary>
    public void Deactivate() => m_action?.Deactivate();

    /// <summary>Whether it would act in this call. Nothing changes.</summary>
    public bool TestActivateCondition(in TalentCall call) => Action?.TestActivateCondition(call) ?? false;

    /// <summary>
    /// Its change to a value before a battle. Null when the moment or one of the characters doesn't suit it.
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
    /// Its change to the owner's values while it acts; null if it does something else. Nothing changes.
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

    /// <summary>The numbers for the level. If none of them grows, those of the row are used.</summary>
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
