namespace kvo.client.quest;

/// <summary>Shows the player's progress in trainings, and its rewards, beside the list of trainings.</summary>
public sealed class QuestStatePageTrainingEventContent : QuestStatePageEventContent
{
    [Template] TextLabel pointText = null!;
    [Template] TextLabel totalMaxRankText = null!;
    [Template] Button missionButton = null!;
    [Template] SceneObject missionAttention = null!;
    [Template] SceneObject exchangeAttention = null!;

    /// <summary>The picture of the points.</summary>
    [Template] ImageView m_icon = null!;
    int eventId;

    /// <summary>
    /// Whether a reply has brought changes. They are shown in the next frame, because a reply changes the wallet before
    /// the missions and the stock of the shop.
    /// </summary>
    bool m_isOutdated;

    public override void Setup(int eventId)
    {
        this.eventId = eventId;
        if (ShopDataBase.Instance.GetShopTabData(EventDataBase.Instance.GetEventShopId(eventId) ?? 0) is { } tab)
            cImageUtl.LoadStockOfImageSprite(
                m_icon, $"Icon/Wallet/{tab.main_draw_wallet_category}_{tab.main_draw_wallet_name}");
        cWalletManager.Instance.SubScribe(_ => m_isOutdated = true, this);
        Refresh();
    }

    public void OnMissionButton() => SceneChanger.Instance.GetNowScene().ChangeState(
        new MissionStateController.StateCmd(eventId, backToEventPage: true));

    public void OnExchangeButton() => WindowPurchaseBase.Open(WindowPageController.ParentType.TopPopup,
        SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), eShopWindowType.TrainingEvent,
        EventDataBase.Instance.GetEventShopId(eventId) ?? 0);

    protected override void OnFrame()
    {
        if (m_isOutdated) Refresh();
    }

    void Refresh()
    {
        m_isOutdated = false;
        var data = EventDataBase.Instance.GetTrainingEventContentViewData(eventId);
        cTextUtl.SetText(pointText, data.Point);
        cTextUtl.SetText(totalMaxRankText, data.TotalMaxRank);
        missionButton.AllowUnless(data.IsReleasedMission ? null : eMessage.MISSION_NONE_NOW);
        missionAttention.IsActive = data.HasMissionAttention;
        exchangeAttention.IsActive = data.HasExchangeAttention;
    }
}
