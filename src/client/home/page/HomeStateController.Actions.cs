/*
 * Handles the home's buttons for news, presents, items, battle log and options. ShowNews gets the
 * banners first, keeps those meant for the news and opens the page with them; a pressed banner
 * comes back to FollowBanner, which turns its transition and option into a change of state.
 */
using kvo.scene;

namespace kvo.client.home;

/// <summary>Opens news, presents and options.</summary>
public sealed partial class HomeStateController
{
    /// <summary>
    /// Shared by the check on entering the home and the news page. Each use loads the list anew.
    /// </summary>
    readonly INewsDataRepository m_newsDataRepository = new WebNewsDataRepository(ClientSettings.NewsAddress);
    readonly IBannerDataRepository m_bannerDataRepository = new AssetBannerDataRepository();

    /// <summary>Called with the news that the player has just opened.</summary>
    public Action<IReadOnlyList<INewsData>>? OnNoticeOpenEnd { get; set; }

    /// <summary>Called with the number of presents that are left.</summary>
    public Action<int>? OnPresentOpenEnd { get; set; }

    public void OnNoticeButton() => ShowNews(isShowErrorDialog: true);

    /// <summary>
    /// The callback is passed as it is now; one assigned later doesn't reach a page that is already
    /// open.
    /// </summary>
    public void OnPresentButton() => HomeWindowPagePresent.Open(OnPresentOpenEnd);

    public void OnItemListButton() => m_stateManager.ChangeState(
        new OtherStateController.StateCmd(OtherStateController.MainState.Item, backToPrevState: false));

    public void OnBattleLogButton() => HomeWindowPageBattleLog.Open();

    public void ShowOptionButton() => OtherOptionPage.Open();

    public void ShowNews(bool isShowErrorDialog) => m_bannerDataRepository.UpdateAsync(banners =>
        HomeWindowPageNews.Open(m_newsDataRepository, BannersAt(BannerLocation.News, banners), isShowErrorDialog,
            (page, news) =>
            {
                OnNoticeOpenEnd?.Invoke(news);
                page.onBannerClick = FollowBanner;
            }), null);

    /// <summary>
    /// Without a match the array is empty, not null, so the news page mentions that there are no
    /// banners.
    /// </summary>
    static IBannerData[] BannersAt(BannerLocation location, IBannerDataRepository banners) =>
        [.. banners.GetBannerDataList().Where(banner => banner.Location == location)];

    static void FollowBanner(IBannerData banner) =>
        StateCommandBuilder.Go((TransitionCategory)banner.Transition, banner.Option);
}
