namespace kvo.battle;

/// <summary>
/// The abilities of a unit: those of its card, class and race, those that it carries, and those that are awakened.
/// </summary>
public partial class PlayerData
{
    public int InitialSubSkillSlotCount => m_baseData.subSkillSlot;

    /// <summary>Each class change opens another place.</summary>
    public int ExtendedSubSkillSlotCount => Rank;
    public int[] SubSkillSlots => m_attachAbilityIds;
    public int[] GetAwakeAbility() => m_awakeAbilityIds;

    cAbilityData? ClassAbilityData => NormalAbility(Math.Max(0, m_jobData.ability));

    public override IEnumerable<cAbilityData> GetAbilityDataList()
    {
        foreach (var row in base.GetAbilityDataList()) yield return row;
        if (ClassAbilityData is { } ofClass) yield return ofClass;
        if (MainTribeAbilityData is { } ofTribe) yield return ofTribe;
        foreach (var row in GetActivateSubSkillAbilityDataList()) yield return row;
        if (IsBom) yield break;

        foreach (var row in GetAwakingAbilityDataList()) yield return row;
    }

    public IEnumerable<cAttachAbilityData> GetSubSkillAbilityDataList() =>
        m_attachAbilityIds.Select(Tables.Abilities.GetAttachAbilityData).OfType<cAttachAbilityData>();

    /// <summary>
    /// The abilities that are in effect. Of several whose names begin with the same word, only the rarest counts, or
    /// else the one in the first place.
    /// </summary>
    public IEnumerable<cAttachAbilityData> GetActivateSubSkillAbilityDataList()
    {
        var strongest = new OrderedDictionary<string, cAttachAbilityData>();
        foreach (var row in GetSubSkillAbilityDataList())
        {
            string family = FirstWord(row.name);
            if (!strongest.TryGetValue(family, out var held) || row.rarity > held.rarity) strongest[family] = row;
        }
        return strongest.Values;
    }

    public IEnumerable<cAbilityData> GetAwakingAbilityDataList()
    {
        int[] ids = m_baseData.AwakingAbilities;
        return m_awakeAbilityIds.Where(number => number >= 1 && number <= ids.Length)
            .Select(number => NormalAbility(ids[number - 1])).OfType<cAbilityData>();
    }

    public bool CanAttachSubSkill(cAttachAbilityData? subSkill) => subSkill?.Fits(m_baseData, JobSystemId) == true;

    static string FirstWord(string name)
    {
        int end = 0;
        while (end < name.Length && !char.IsWhiteSpace(name[end])) end++;
        return name[..end];
    }
}
