/*
 * Fills the unit tab of the story page and reacts to its icons and buttons. ShowUnits builds the
 * icon list, hands it to the shared scroll view and then selects one icon, which also loads that
 * unit's stories. The selection is kept in m_selectUnit, which the profile and status buttons
 * read. Ownership is decided by an icon's Id alone, so the ids given out in GetUnitIconData matter
 * to sorting, colouring and story locks.
 */
namespace kvo.client.quest;

/// <summary>Lists the player's units, followed by all others.</summary>
public sealed partial class StoryPageStateCharacter
{
    /// <summary>The selected unit; null when none is shown.</summary>
    cIconKeysDataUnit? m_selectUnit;

    public void OnProfileButton()
    {
        if (m_selectUnit != null) OnProfileAction(m_selectUnit);
    }

    /// <summary>Opens the page of the unit's card. Its arrows follow the list.</summary>
    public void OnStatusButton()
    {
        if (m_selectUnit?.UnitData is not { } unit) return;

        // The card ids are taken once, in the order shown now, so the arrows keep this order while
        // the detail page is open.
        List<int> cards = [.. m_characterScrollView.GetSelectableIcons<cIconKeysDataUnit>()
            .Select(static icon => icon.UnitData.Id)];
        HomeWindowPageUnitDetailRework.Open(GameDataFactory.Instance.CreatePlayerData(unit.Id)!,
            m_characterScrollView.HasNeighbour(m_selectUnit) ? (shown, shift) => Neighbour(cards, shown, shift) : null,
            isShiftCharaId: true, ignoreIfExists: true);
    }

    static cIconKeysDataUnit? Neighbour(List<int> cards, cIconKeysDataUnit shown, int shift)
    {
        int index = cards.IndexOf(shown.UnitData.Id);
        if (index < 0) return null;

        // Adding the count keeps the remainder from going negative: with 5 cards, index 0 and
        // shift -1 give 4, and index 4 with shift 1 gives 0.
        int next = cards[(index + shift + cards.Count) % cards.Count];
        return new cIconKeysDataUnit(shown.IconType, GameDataFactory.Instance.CreatePlayerData(next)!, next);
    }

    static IEnumerable<cIconKeysDataUnit> GetUnitIconData()
    {
        var (user, factory) = (UserData.Instance, GameDataFactory.Instance);
        // Cards that the player lacks get ids above the highest inventory id, so IsOwned finds no
        // unit for them. With inventory ids 3 and 7 they start at 8; with an empty inventory they
        // start at 1.
        int others = user.GetAllUnitInvIds().DefaultIfEmpty().Max() + 1;
        var owned = user.GetAllCharaIds().ToHashSet();
        return
        [
            .. cIconKeysDataUnit.OwnUnits,
            .. factory.UnitCards.Where(card => card.type != CardType.Token && !owned.Contains(card.id))
                .Select((card, index) => new cIconKeysDataUnit(
                    eIconType.UnitList, factory.CreatePlayerData(card.id)!, others + index)),
        ];
    }

    void ShowUnits()
    {
        ShowCharacters(new HomeSummonIconController.AddInfo
        {
            IconData = GetUnitIconData(),
            IconTypes = [eIconType.UnitList],
            IconSelectAction = OnUnitIcon,
            IconLongSelectAction = static _ => { },
            DrawIconFunction = UnitIconDraw,
            DropoffFunction = IsDropOffUnit,
        });
        // The icons were just built anew, so the selection is looked up again by id, and only
        // after ShowCharacters has filled the list.
        m_selectUnit = FindFirst<cIconKeysDataUnit>(static unit => unit.Id);
        if (m_selectUnit != null) SelectUnitIcon(m_selectUnit);
        else ChooseNobody();
    }

    /// <summary>
    /// Whether the unit is moved to the end of the list because the player doesn't have it. The player can switch that
    /// on.
    /// </summary>
    bool IsDropOffUnit(cIconKeysData icon) => icon is cIconKeysDataUnit unit && !IsOwned(unit)
        && m_characterScrollView.SearchContext?.SortOption.First(enabled: true, eSortType.Acquired) != null;

    static bool IsOwned(cIconKeysDataUnit unit) => UserData.Instance.GetPossUnitFromInvId(unit.Id) != null;

    void OnUnitIcon(cIconKeysData icon)
    {
        if (icon is not cIconKeysDataUnit unit) return;

        // The first tap selects a unit, and a tap on the selected one opens its profile.
        if (unit.Selected) OnProfileAction(unit);
        else SelectUnitIcon(unit);
    }

    void SelectUnitIcon(cIconKeysDataUnit unit)
    {
        m_selectUnit = unit;
        // Must be set before Choose, which creates the rows and runs this action on each;
        // otherwise they would be locked by the rules of the unit selected before.
        m_storyScrollView.CreateStoryContentAction =
            row => m_storyScrollView.UnitStoryLockAction(row, unit, m_fastToast);
        Choose(unit, unit.Id, unit.UnitData.ResourceId,
            StoryDataBase.Instance.GetUnitStoryFamily(unit.UnitData.Id).Values.SelectMany(static chains => chains));
    }

    void UnitIconDraw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataUnit unit } || cell.GetIcon() is not UnitIcon icon) return;

        icon.ShowOwn(deckId: null, eUnitIconFaceType.StoryRewardCounter, m_characterScrollView.SortedValue);
        cell.SetColorEffectiveness(IsOwned(unit));
    }
}
