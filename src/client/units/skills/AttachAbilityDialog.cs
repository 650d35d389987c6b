namespace kvo.client.units;

/// <summary>
/// All abilities that the player has, to choose one for a place of a unit.
/// <para><c>.Moves.cs</c> gives the chosen one to the unit.</para>
/// </summary>
public sealed partial class AttachAbilityDialog : WindowCreatePage
{
    const string SearchId = "AttachSubSkill";

    /// <summary>Copied for each ability.</summary>
    [Template] AttachAbilityContent m_original = null!;
    [Template] SceneObject m_parent = null!;
    [Template] SceneObject m_removeButton = null!;
    [Template] cSortFilterMenu m_sortFilterObject = null!;

    readonly List<AttachAbilityContent> m_contents = [];
    int m_invId;
    int m_slot;

    /// <summary>Called after each change. The player's units hold the new abilities by then.</summary>
    public Action? OnSubSkillChange { get; set; }

    /// <param name="invId">The number of the player's unit.</param>
    /// <param name="slot">Counted from 0.</param>
    /// <param name="worn">The ability that is in this place now.</param>
    public void Setup(int invId, int slot, cAbilityData? worn)
    {
        (m_invId, m_slot) = (invId, slot);
        m_removeButton.IsActive = worn != null;
        var owned = AbilityDataBase.Instance;
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(invId)!;
        foreach (int id in owned.GetPossessAttachAbilityIds())
            if (owned.GetAttachAbilityData(id) is { } ability) Add(ability, unit.CanAttachSubSkill(ability));

        var search = SearchContextFactory.CreateSubSkillSearchContext(
            SearchId, new cIconKeysDataUnit(eIconType.Unit, unit, invId));
        m_sortFilterObject.Setup(search, ActionFilter);
        ActionFilter(search);
    }

    public void OnClose() => Close();

    void Add(cAttachAbilityData ability, bool fits)
    {
        var row = m_original.Object.Copy(m_parent).Get<AttachAbilityContent>()!;
        row.Object.IsActive = true;
        row.Setup(ability, AbilityDataBase.Instance.GetPossessCount(ability.id),
            AbilityDataBase.Instance.GetUseCount(ability.id), OnSelect,
            GameDataFactory.Instance.GearRarityTable[ability.rarity].GetSubSkillBackPath());
        row.AllowUnless(fits ? null : eMessage.ABILITY_NOT_FOR_UNIT);
        m_contents.Add(row);
    }

    /// <summary>
    /// Filters and sorts the abilities, and shows the first ones. The button that removes the present one stays first.
    /// </summary>
    bool ActionFilter(ISearchContext context)
    {
        var found = context.SearchEngine.Search(m_contents, context).Cast<AttachAbilityContent>().ToList();
        if (found.Count == 0) return false;

        foreach (var row in m_contents) row.Object.IsActive = false;
        for (int i = 0; i < found.Count; i++)
        {
            found[i].Object.SiblingIndex = i + 1;
            found[i].Object.IsActive = true;
        }
        m_parent.GetAbove<ScrollView>()!.VerticalPosition = 1f;
        context.SaveOptionState();
        return true;
    }
}
