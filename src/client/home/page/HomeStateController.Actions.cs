using kvo.scene;

namespace kvo.client.home;

/// <summary>Opens news, presents and options.</summary>
public sealed partial class HomeStateController
{
    readonly INewsDataRepository m_newsDataRepository = new WebNewsDataRepository(ClientSettings.NewsAddress);
    readonly IBannerDataRepository m_bannerDataRepository = new AssetBannerDataRepository();

    /// <summary>Called with the news that the player has just opened.</summary>
    public Action<IReadOnlyList<INewsData>>? OnNoticeOpenEnd { get; set; }

    /// <summary>Called with the number of presents that are left.</summary>
    public Action<int>? OnPresentOpenEnd { get; set; }

    public void OnNoticeButton() => ShowNews(isShowErrorDialog: true);

    public void OnPresentButton() => HomeWindowPagePresent.Open(OnPresentOpenEnd);

    public void OnItemListButton() => m_stateManager.ChangeState(
        new OtherStateController.StateCmd(OtherStateController.MainState.Item, backToPrevState: false));

    public void OnBattleLogButton() => HomeWindowPageBattleLog.Open();

    public void ShowOptionButton() => OtherOptionPage.Open();

    public void ShowNews(bool isShowErrorDialog) => HomeWindowPageNews.Load(m_newsDataRepository,
        (page, news) => m_bannerDataRepository.UpdateAsync(
            banners => OpenNews(page, news, banners), _ => page.GiveUp()), isShowErrorDialog);

    static void FollowBanner(IBannerData banner) =>
        StateCommandBuilder.Go((TransitionCategory)banner.Transition, banner.Option);

    void OpenNews(HomeWindowPageNews page, IReadOnlyList<INewsData> news, IBannerDataRepository banners)
    {
        NewsViewLog.SetLogNews(news);
        OnNoticeOpenEnd?.Invoke(news);
        page.onBannerClick = banner =>
        {
            page.Close();
            FollowBanner(banner);
        };
        page.Open(news,
            [.. banners.GetBannerDataList().Where(static banner => banner.Location == BannerLocation.News)]);
    }
}
