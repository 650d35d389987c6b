/*
 * Lists the player's own support units and writes the chosen one into a copy of the deck, which
 * Save then sends.
 */
namespace kvo.client.units;

/// <summary>Chooses the support unit of a deck.</summary>
public sealed class cDeckViewPageSelectBom : cDeckViewPageBase
{
    [Template] BomStatusView m_bomView = null!;

    public override void OnDecideButton()
    {
        var deck = Deck.Clone();
        // Without a choice the deck gets 0, so confirming an empty selection takes the support
        // unit out.
        deck.SetBom(Choice?.Id ?? 0);
        Save(deck);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateDeckBomSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        RemoveFlag = UserData.Instance.GetPossBomFromInvId(Deck.GetBom()) != null,
        DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowOwn(Deck.DeckNum, m_scrollView.SortedValue),
        PickupFunction = IsPresent,
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData() => cIconKeysDataUnit.OwnSupportUnits;

    protected override bool IsPresent(cIconKeysData record) =>
        record is cIconKeysDataUnit bom && bom.Id == Deck.GetBom();

    /// <summary>
    /// The cast gives null when no unit is chosen or the record holds other data, so the view must
    /// accept null.
    /// </summary>
    protected override void ShowStatus(CharacterDataBase? unit) => m_bomView.Setup(unit as PlayerData);

    protected override void OpenDetail(cIconKeysDataUnit unit) =>
        HomeWindowPageBomDetail.Open(unit.Id, NeighboursOf(unit), ignoreIfExists: true);
}
