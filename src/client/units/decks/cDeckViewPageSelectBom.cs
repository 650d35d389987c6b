namespace kvo.client.units;

/// <summary>Chooses the support unit of a deck.</summary>
public sealed class cDeckViewPageSelectBom : cDeckViewPageBase
{
    [Template] BomStatusView m_bomView = null!;

    DeckData m_deckData = null!;
    int m_bomInvId;

    public override void OnDecideButton()
    {
        var deck = m_deckData.Clone();
        deck.SetBom(m_bomInvId);
        Save(deck);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateDeckBomSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo()
    {
        m_deckData = StoredDeck;
        m_bomInvId = m_deckData.GetBom();
        return new HomeSummonIconController.AddInfo
        {
            RemoveFlag = UserData.Instance.GetPossBomFromInvId(m_bomInvId) != null,
            DrawIconFunction = cell => DrawMarks(cell, m_deckData.DeckNum)?.ShowFooterStatus(FooterType),
            PickupFunction = record => record is cIconKeysDataUnit bom && bom.Id == m_deckData.GetBom(),
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData() => CreateKeyData(
        UserData.Instance.GetAllPossBomData().Select(static bom => bom.InvId),
        GameDataFactory.Instance.CreatePossBomFromInvId);

    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) =>
        free.FirstOrDefault(bom => bom.Id == m_bomInvId) ?? free.FirstOrDefault();

    protected override void Picked(cIconKeysDataUnit? unit) => m_bomInvId = unit?.Id ?? 0;

    protected override void ShowStatus(CharacterDataBase? unit) => m_bomView.Setup(unit as PlayerData);

    protected override void OpenDetail(cIconKeysDataUnit unit) =>
        HomeWindowPageBomDetail.Open(unit.Id, GetNeighbour, ignoreIfExists: true);
}
