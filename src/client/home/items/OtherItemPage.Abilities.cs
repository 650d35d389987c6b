namespace kvo.client.home;

public sealed partial class OtherItemPage
{
    [Template] SceneObject m_attachAbilityScroll = null!;
    [Template] SceneObject m_attachAbilityParent = null!;

    /// <summary>Copied for each ability.</summary>
    [Template] AttachAbilityContent m_attachAbilityContent = null!;
    [Template] cSortFilterMenu m_sortFilterObject = null!;

    readonly List<AttachAbilityContent> m_attachAbilityContents = [];

    void SetupAbilityTab()
    {
        m_attachAbilityContent.Object.IsActive = false;
        m_sortFilterObject.Setup(SearchContextFactory.CreateSubSkillSearchContext("SubSkill", selectedUnit: null),
            search =>
            {
                if (!SetupAttachAbility(search)) return false;

                m_attachAbilityScroll.Get<ScrollView>()!.VerticalPosition = 1f;
                search.SaveOptionState();
                return true;
            });
    }

    /// <returns>How many abilities the player has, with those that the filter hides.</returns>
    int ShowAbilities()
    {
        foreach (var row in m_attachAbilityContents) row.Object.Destroy();
        m_attachAbilityContents.Clear();
        var owned = AbilityDataBase.Instance;
        foreach (int id in owned.GetPossessAttachAbilityIds())
        {
            if (owned.GetAttachAbilityData(id) is not { } ability) continue;

            var row = m_attachAbilityContent.Object.Copy(m_attachAbilityParent).Get<AttachAbilityContent>()!;
            // All stay visible when the saved filter fits none, as after another account has moved to this machine.
            row.Object.IsActive = true;
            row.Setup(ability, owned.GetPossessCount(id), owned.GetUseCount(id),
                backImagePath: GameDataFactory.Instance.GearRarityTable[ability.rarity].GetSubSkillBackPath());
            m_attachAbilityContents.Add(row);
        }
        SetupAttachAbility(m_sortFilterObject.SearchContext!);
        return m_attachAbilityContents.Count;
    }

    /// <summary>Sorts and filters the abilities. False when nothing would be left; nothing changes then.</summary>
    bool SetupAttachAbility(ISearchContext search)
    {
        var found = search.SearchEngine.Search(m_attachAbilityContents, search).Cast<AttachAbilityContent>().ToList();
        if (found.Count == 0) return false;

        foreach (var row in m_attachAbilityContents) row.Object.IsActive = false;
        for (int i = 0; i < found.Count; i++)
        {
            found[i].Object.SiblingIndex = i;
            found[i].Object.IsActive = true;
        }
        return true;
    }
}
