namespace kvo.battle;

/// <summary>Talents that belong together: those of an ability, or of a skill.</summary>
public abstract class TalentGroup
{
    protected Talent[] Talents { get; private set; } = [];

    // What a battle has to load for them, in their order. Entries may repeat.
    public int[] GetExtraPlayerIndexes() => GetExtraIndexes(static action => action.ExtraPlayerIndex);
    public int[] GetExtraEnemyIndexes() => GetExtraIndexes(static action => action.ExtraEnemyIndex);
    public int[] GetExtraTokenIndexes() => GetExtraIndexes(static action => action.ExtraTokenIndex);
    public int[] GetExtraBomIndexes() => GetExtraIndexes(static action => action.ExtraBomIndex);
    public int[] GetExtraMissileIndexes() => GetExtraIndexes(static action => action.ExtraMissileIndex);
    public int[] GetExtraDamageFieldIndexes() => GetExtraIndexes(static action => action.ExtraDamageFieldIndex);
    public int[] GetExtraEffectIndexes() => GetExtraIndexes(static action => action.ExtraEffectIndex);
    public int[] GetOmenIconIndexes() => GetExtraIndexes(static action => action.OmenIconIndex);

    public int[] GetExtraSpecialMissileIndexes(SpecialActionDatabase specialActions) =>
    [
        .. GetExtraIndexes(static action => action.ExtraSpecialMissileIndex),
        .. Actions.SelectMany(action => action.GetExtraSpecialMissileIndexes(specialActions))
            .Where(static index => index > 0).Distinct(),
    ];

    /// <summary>Whether the owner strikes for one of them.</summary>
    public bool IsPlayAttack => Actions.Any(static action => action.IsPlayAttack);

    /// <summary>
    /// The widest circle around the owner in which one of them acts, in pixels; 0 if all act within the owner's reach.
    /// </summary>
    public int GetRadius(BattleTables tables) =>
        Actions.Select(action => action.GetRadius(tables)).DefaultIfEmpty().Max();

    /// <summary>Whether one of them would affect the guest. Nothing changes.</summary>
    public bool TestActivateCondition(in TalentCall call)
    {
        foreach (var talent in Talents)
            if (talent.TestActivateCondition(call)) return true;
        return false;
    }

    public void UnloadExeTalent(TalentExecutor executor)
    {
        foreach (var talent in Talents) talent.UnloadExeTalent(executor);
    }

    protected void SetTalents(cAbilityTalent[] rows, float maxParamRate)
    {
        var talents = new Talent[rows.Length];
        for (int i = 0; i < rows.Length; i++) talents[i] = new(rows[i], maxParamRate);
        SetTalents(talents);
    }

    protected void SetTalents(Talent[] talents)
    {
        Talents = talents;
        foreach (var talent in talents) talent.SetSameTalents(talents);
    }

    // Hot: the talents of everybody, twice in every step.
    /// <summary>Offers an event to all of them. True when one reacts.</summary>
    protected bool Offer(TalentExecutor executor, Trigger timing, in TalentCall call)
    {
        bool isAccepted = false;
        foreach (var talent in Talents) isAccepted |= talent.RegistExeTalentData(executor, timing, call);
        return isAccepted;
    }

    IEnumerable<TalentAction> Actions => Talents.Select(static talent => talent.Action).OfType<TalentAction>();

    int[] GetExtraIndexes(Func<TalentAction, int> index) => [.. Actions.Select(index).Where(static index => index > 0)];
}
