/*
 * Sets which badges and optional buttons of the home are visible, from the player's state, the
 * view logs and the running campaign. Badges go through Show, which passes over absent or dead
 * objects, while buttons are switched as a whole. SetupOfferedButtons sets up three buttons in one
 * go, and its mission step also leaves a hook in UserData that refreshes the mission badges later.
 * FollowBingo starts a timer that repeats the bingo set-up while that button is showing.
 */
namespace kvo.client.home;

/// <summary>
/// Marks for news, and buttons that are only visible when their feature has something to offer. Templates may leave
/// any of them out.
/// </summary>
public sealed partial class HomeStateController
{
    [Template] SceneObject? NoticeNumber = null;
    [Template] SceneObject? PresentNumber = null;
    [Template] SceneObject? MissionNumber = null;
    [Template] SceneObject? BeginnerNumber = null;
    [Template] SceneObject? SubMenuNumber = null;
    [Template] ShopSalesPeriodButton? m_shopSalesPeriodButton = null;
    [Template] Button? m_shopSpecialFavorButton = null;
    [Template] Button? m_beginnerPanelMissionButton = null;
    [Template] Button? m_bingoCampaignButton = null;
    [Template] ImageView? m_bingoCampaignIcon = null;
    /// <summary>
    /// The icon requested last, kept so that the check every second doesn't load the same image
    /// again.
    /// </summary>
    string m_bingoCampaignIconName = "";

    void ShowNoticeNum(IReadOnlyList<INewsData> news)
    {
        m_hasAnyNotViewNews = NewsViewLog.IsAnyNotViewNews(news);
        Show(NoticeNumber, m_hasAnyNotViewNews);
    }

    void ShowPresentBox(int count) => Show(PresentNumber, count > 0);

    /// <summary>
    /// One badge stands for both logs: no new images and two new movies give 0 + 2 &gt; 0, so it
    /// shows.
    /// </summary>
    void ShowSubMenuNum() => Show(SubMenuNumber,
        GalleryImageViewLog.Load().GetNewCount(GalleryDataBase.Instance.GetIdList()) + MovieLinkViewLog.Load()
            .GetNewCount(MovieLinkDataBase.Instance.GetIdList()) > 0);

    void ShowMissionMarks()
    {
        var missions = UserData.Instance.MissionState;
        Show(MissionNumber, missions.HasReward);
        Show(BeginnerNumber, BeginnerPanel.HasReward(missions, TutorialManager.Instance.IsEndTutorial));
    }

    void SetupShopSales() => m_shopSalesPeriodButton?.Setup();

    void SetupOfferedButtons()
    {
        SetupShopSpecialFavor();
        SetupMissions();
        SetupBingoButton();
    }

    void SetupShopSpecialFavor() =>
        cObjUtl.SetActiveExpand(m_shopSpecialFavorButton, UserData.Instance.ShopState.CanReceiveSpecialFavor);

    void SetupMissions()
    {
        var user = UserData.Instance;
        // During the tutorial the button shows even if the panel isn't open; afterwards the panel
        // alone decides.
        cObjUtl.SetActiveExpand(m_beginnerPanelMissionButton, !TutorialManager.Instance.IsEndTutorial
            || BeginnerPanel.IsOpen(user.MissionState));
        ShowMissionMarks();
        // The hook's argument is ignored because ShowMissionMarks reads UserData again. Only the
        // badges follow later changes, not the button above.
        user.UpdateMissionPanelHook = _ => ShowMissionMarks();
    }

    void SetupBingoButton()
    {
        if (m_bingoCampaignButton == null) return;

        var campaign = BingoDataBase.Instance.GetIsSessionBingoData();
        m_bingoCampaignButton.Object.IsActive = campaign != null;
        // Visibility is already set here, so these exits only skip the image.
        if (campaign == null || campaign.Button == m_bingoCampaignIconName || m_bingoCampaignIcon == null) return;

        m_bingoCampaignIconName = campaign.Button;
        cImageUtl.LoadStockOfImageSprite(m_bingoCampaignIcon,
            BingoDataBase.Instance.GetButtonImagePath(m_bingoCampaignIconName));
    }

    /// <summary>Checks the button every second, so that it disappears soon after the end of the campaign.</summary>
    void FollowBingo() => Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ =>
    {
        // A hidden button isn't checked, so the timer can hide it or change its icon, but can't
        // bring it back.
        if (m_bingoCampaignButton is { Object.IsActive: true }) SetupBingoButton();
    }).AddTo(this);

    static void Show(SceneObject? badge, bool isShown)
    {
        if (Life.IsAlive(badge)) badge.IsActive = isShown;
    }
}
