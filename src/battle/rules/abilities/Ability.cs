namespace kvo.battle;

/// <summary>An ability of a character, or of a thing on the map.</summary>
public sealed class Ability : TalentGroup
{
    readonly cAbilityData m_data;

    /// <param name="owner">The fighter itself, when it is on the field.</param>
    public Ability(BattleTables tables, cAbilityData data, CharacterDataBase? ownerData, BattleObject? owner = null)
    {
        m_data = data;
        float rate = CalcMaxParamRate(tables.Abilities.GetMaxLevel(data.recipeId), ownerData);
        SetTalents(data.talent, rate);
        foreach (var talent in Talents)
        {
            if (owner is null) talent.SetOwnerData(ownerData);
            else talent.SetOwnerData(owner);
        }
    }

    Ability(cAbilityData data, Talent[] talents)
    {
        m_data = data;
        SetTalents(talents);
        foreach (var talent in talents) talent.Prepare();
    }

    /// <summary>Creates an ability of the map, which has its own numbers and its own event.</summary>
    /// <param name="param">The rows for each talent. Talents without an entry keep theirs.</param>
    /// <param name="timing">None to keep the event of each talent.</param>
    public static Ability Create(
        cAbilityData data, IReadOnlyList<oAbilityParam1> param, Trigger timing, eSimultaneousPattern pattern) =>
        new(data, [.. data.talent.Select(
            (row, i) => new Talent(Adjust(row, param.ElementAtOrDefault(i), timing), 0f, pattern: pattern))]);

    public bool IsStopped { get; private set; }

    public string GetName() => m_data.name;
    public int GetRecipeId() => m_data.recipeId;
    public bool IsNullRecipe => m_data.recipeId == 0;
    public bool IsSameAbility(cAbilityData? data) => data != null && m_data.id != 0 && data.id == m_data.id;

    /// <summary>The description, with the numbers of this character.</summary>
    public string GetText(CharacterDataBase? character) => GetText(character, m_data.text);
    public string GetText(CharacterDataBase? character, string text) =>
        TalentCommandConverter.Replace(text, command => GetParamString(character, command));

    /// <summary>The description of the next level. What changes is put into <paramref name="tag"/>.</summary>
    public string GetDiffText(
        CharacterDataBase? current, CharacterDataBase? before, Ability beforeAbility, string tag) =>
        TalentCommandConverter.ReplaceMarked(
            m_data.text, command => GetParamString(current, command),
            beforeAbility.m_data.text, command => beforeAbility.GetParamString(before, command), tag);

    /// <summary>The changes to a character's values before a battle.</summary>
    public IEnumerable<BuffParam> CreateParamBuff(
        Trigger timing, TalentDefine.RangeType rangeType, CharacterDataBase? ownerData, CharacterDataBase guestData) =>
        Talents.Select(talent => talent.CreateBuffParam(timing, rangeType, ownerData, guestData)).OfType<BuffParam>();

    /// <summary>
    /// Ends the ability and its effects for good. Only the effects of its owner's loss still happen.
    /// </summary>
    public void Stop()
    {
        if (IsStopped) return;

        IsStopped = true;
        foreach (var talent in Talents) talent.Deactivate();
    }

    /// <summary>Offers an event to the talents. True when one of them takes part.</summary>
    public bool RegistExeTalentData(TalentExecutor executor, Trigger timing, in TalentCall call) =>
        (!IsStopped || timing == Trigger.Lost) && Offer(executor, timing, call);

    string GetParamString(CharacterDataBase? character, string[] command) =>
        TalentCommandConverter.GetParamString(character, Talents, command);

    static cAbilityTalent Adjust(cAbilityTalent row, oAbilityParam1? param, Trigger timing)
    {
        var own = row.Clone();
        if (timing != Trigger.None) own.timing = (int)timing;
        if (param is null) return own;

        own.param = [.. param.Params.Select(static numbers => new cAbilityTalent.Param { num = numbers.Param })];
        own.maxParam = [];
        return own;
    }

    /// <summary>Only the abilities of support units have levels.</summary>
    static float CalcMaxParamRate(int maxLevel, CharacterDataBase? ownerData) =>
        maxLevel < 2 || ownerData is not BomData { AbilityLevel: >= 1 } bom
            ? 0f : (bom.AbilityLevel - 1) / (float)(maxLevel - 1);
}
