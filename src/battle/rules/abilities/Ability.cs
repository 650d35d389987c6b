namespace kvo.battle;

/// <summary>An ability as one character has it.</summary>
public sealed partial class Ability
{
    readonly cAbilityData m_data;
    readonly Talent[] m_talents;

    public Ability(BattleTables tables, cAbilityData data, CharacterDataBase? ownerData)
    {
        m_data = data;
        float rate = CalcMaxParamRate(tables.Abilities.GetMaxLevel(data.recipeId), ownerData);
        m_talents = Array.ConvertAll(data.talent, row => new Talent(row, rate));
    }

    public string GetName() => m_data.name;
    public int GetRecipeId() => m_data.recipeId;
    public bool IsNullRecipe => m_data.recipeId == 0;
    public bool IsSameAbility(cAbilityData? data) => data != null && m_data.id != 0 && data.id == m_data.id;

    /// <summary>The description with that character's numbers.</summary>
    public string GetText(CharacterDataBase? character) => GetText(character, m_data.text);
    public string GetText(CharacterDataBase? character, string text) => TalentCommandConverter.Replace(text, command => GetParamString(character, command));

    /// <summary>What a level-up changes is put into <paramref name="tag"/>.</summary>
    public string GetDiffText(CharacterDataBase? current, CharacterDataBase? before, Ability beforeAbility, string tag) => TalentCommandConverter.ReplaceMarked(
        m_data.text, command => GetParamString(current, command),
        beforeAbility.m_data.text, command => beforeAbility.GetParamString(before, command), tag);

    /// <summary>Tokens that it can bring onto the field.</summary>
    public int[] GetExtraTokenIndexes() => [.. m_talents.Select(static talent => talent.ExtraTokenIndex).Where(static index => index > 0)];

    /// <summary>What it does to a character's values before a battle begins.</summary>
    public IEnumerable<BuffParam> CreateParamBuff(
        TalentDefine.TriggerTiming timing, TalentDefine.RangeType rangeType, CharacterDataBase? ownerData, CharacterDataBase guestData) =>
        m_talents.Select(talent => talent.CreateBuffParam(timing, rangeType, ownerData, guestData)).OfType<BuffParam>();

    string GetParamString(CharacterDataBase? character, string[] command) => TalentCommandConverter.GetParamString(character, m_talents, command);

    /// <summary>Only the abilities of support units grow.</summary>
    static float CalcMaxParamRate(int maxLevel, CharacterDataBase? ownerData) =>
        maxLevel < 2 || ownerData is not BomData { AbilityLevel: >= 1 } bom ? 0f : (bom.AbilityLevel - 1) / (float)(maxLevel - 1);
}
