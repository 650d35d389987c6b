namespace kvo.client.units;

/// <summary>
/// Base of the pages on which the player chooses who comes into a deck. To write one: say who could come in
/// <see cref="UpdateIconData"/>, and what the list does in <see cref="DoSetup"/>.
/// </summary>
public abstract class cDeckViewPageBase : WindowCreatePage
{
    [Template] protected HomeSummonIconController m_scrollView = null!;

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

    /// <summary>Sends the deck, and closes when the server has taken it.</summary>
    protected void Save(DeckData deck) => ServerAccessManager.Instance.UpdateTeam(deck, _ =>
    {
        UserData.Instance.GetFormationData().OverwriteDeckData(deck);
        if (IsAlive) Close();
    }, onError: null);
}
