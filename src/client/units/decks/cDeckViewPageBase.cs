namespace kvo.client.units;

/// <summary>
/// Base of the pages on which the player chooses who comes into a deck. To write one: say who could come in
/// <see cref="UpdateIconData"/>, and what the list does in <see cref="DoSetup"/>.
/// </summary>
public abstract class cDeckViewPageBase : WindowCreatePage
{
    const int FigureOrder = -50;

    [Template] protected HomeSummonIconController m_scrollView = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;

    protected HomeSummonIconController.AddInfo m_info = new();

    protected cDeckViewStateData StateData { get; private set; } = null!;

    /// <summary>The one that the player looked at last.</summary>
    protected static DeckData StoredDeck =>
        UserData.Instance.GetFormationData().GetDeckData(cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 1));

    public void Setup(cDeckViewStateData stateData)
    {
        StateData = stateData;
        SetHideBehind(true);
        m_info = DoSetup(stateData);
        m_scrollView.Setup(eHomeScrollViewType.Normal, CreateSearchContext());
        AddOnEnableFunction(OnPageEnable);
    }

    protected abstract IEnumerable<cIconKeysData> UpdateIconData();
    protected abstract HomeSummonIconController.AddInfo DoSetup(cDeckViewStateData stateData);
    protected abstract ISearchContext CreateSearchContext();

    /// <summary>Units may have grown on a page above this one.</summary>
    protected virtual void OnPageEnable()
    {
        m_info.IconData = UpdateIconData();
        m_scrollView.SetData(m_info);
    }

    /// <summary>Everything that the player owns, as records of the list.</summary>
    protected static IEnumerable<cIconKeysDataUnit> CreateKeyData(IEnumerable<int> ids,
        Func<int, CharacterDataBase?> create) =>
        from id in ids
        let unit = create(id)
        where unit != null
        select new cIconKeysDataUnit(eIconType.UnitList, unit, id);

    /// <summary>The value at the foot of the icons is the one by which they are sorted.</summary>
    protected eUnitIconFaceType FooterType =>
        m_scrollView.SearchContext?.SortOption?.MainSortType.GetIconInfo() ?? eUnitIconFaceType.Level;

    /// <summary>Lets him walk in whom the player looks at; none lets the last one go.</summary>
    protected void ShowFigure(CharacterDataBase? unit) =>
        m_unitStandingPicture.DestroyObject(unit == null ? null : () =>
        {
            m_unitStandingPicture.Setup(unit.ResourceId, CharacterType.DrawIllust.Normal, FigureOrder);
            m_unitStandingPicture.CreateCharacter();
        });

    /// <summary>Sends the deck, and closes when the server has taken it.</summary>
    protected void Save(DeckData deck) => ServerAccessManager.Instance.UpdateTeam(deck, _ =>
    {
        UserData.Instance.GetFormationData().OverwriteDeckData(deck);
        if (IsAlive) Close();
    }, onError: null);
}
