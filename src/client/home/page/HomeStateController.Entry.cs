using System.Collections;

namespace kvo.client.home;

/// <summary>
/// Enters the home in one of three ways: as a step of the tutorial, as the first visit of a game day with its login
/// bonus, or normally. The loading cover stays until that is decided.
/// </summary>
public sealed partial class HomeStateController
{
    static readonly Dictionary<eTutorialStep, (eHomeStateData Tab, eMessage Message)> TutorialTabs = new()
    {
        [eTutorialStep.Trans_Quest4] = (eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_4_FOOTER),
        [eTutorialStep.Trans_Gacha] = (eHomeStateData.Gacha, eMessage.TUTORIAL_GACHA_FOOTER),
        [eTutorialStep.Trans_Deck] = (eHomeStateData.Deck, eMessage.TUTORIAL_DECK_FOOTER),
        [eTutorialStep.Trans_Quest5] = (eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_5_FOOTER),
    };

    [Template] Carousel m_topRightBannerCarousel = null!;
    [Template] SceneObject m_topRightBannerSource = null!;
    IBannerData[] m_shownBanners = [];
    bool m_isNewsLoading;
    bool m_hasAnyNotViewNews;

    protected override IEnumerator ActLoadingStart()
    {
        // A failure of this request has no effect on the game, so it isn't reported.
        ServerAccessManager.Instance.VisitHome(null, null, ignoreError: true);
        m_isNewsLoading = true;
        m_newsDataRepository.UpdateAsync(OnNewsLoadEnd, _ => OnNewsLoadEnd(null));

        // The replies may change the buttons, but those of the last visit are there from the beginning.
        SetupShopSales();
        SetupOfferedButtons();
        ShowHomeCharacter();
        ShowSubMenuNum();
        ShowBanners();

        bool isOrdinary = false;
        if (!TutorialStepAction())
        {
            m_isNewDay = ClientTime.IsDayChangeDue;
            isOrdinary = !m_isNewDay;
            if (m_isNewDay) yield return DayChange.Run(AfterTutorialAction);
        }
        Footer?.SetStoryAttention();
        yield return LookForPresents();
        yield return UserData.Instance.ServerAccessTryGetShopSpecialFavors(requireSyncNow: false);
        SetupOfferedButtons();
        if (isOrdinary) StartRoutine(AfterEnterHomeFlow(EnterType.Usually));
    }

    /// <summary>Tells everybody who follows the home's unit which one it is.</summary>
    void ShowHomeCharacter() => UserData.Instance.UpdateHomeUnit();

    void OnNewsLoadEnd(INewsDataRepository? news)
    {
        m_isNewsLoading = false;
        if (news != null && IsAlive) ShowNoticeNum([.. news.GetNewsDataList()]);
    }

    /// <summary>
    /// Shows the banners at the upper right. They are made anew only when others have opened or ended since the last
    /// visit.
    /// </summary>
    void ShowBanners() =>
        m_bannerDataRepository.UpdateAsync(banners =>
        {
            var carousel = m_topRightBannerCarousel;
            var shown = BannersAt(BannerLocation.HomeTopRight, banners);
            if (carousel.ContentCount > 0 && shown.SequenceEqual(m_shownBanners)) return;

            m_shownBanners = shown;
            carousel.Clear();
            carousel.Object.IsActive = shown.Length > 0;
            if (shown.Length > 0)
                BannerList.Show(carousel, m_topRightBannerSource, shown, isDoubled: shown.Length == 2, FollowBanner);
        }, null);

    /// <summary>Continues the tutorial. True if it leads somewhere, so that nothing else is shown.</summary>
    bool TutorialStepAction()
    {
        var tutorial = TutorialManager.Instance;
        if (tutorial.IsEndTutorial) return false;

        if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Last_Home)
        {
            WindowPageHelp.OpenUnasked(tutorial.TUTORIAL_LAST_HELP_ID,
                () => CanvasManager.Instance.StartRoutine(CanvasCoverManager.Instance.Cover(FinishTutorial())));
            return true;
        }
        if (!TutorialTabs.TryGetValue(tutorial.CurrentTutorialStep, out var next)) return false;

        tutorial.FooterAttractCover(next.Tab, next.Message);
        return true;
    }

    /// <summary>
    /// Ends the tutorial, and marks all its stories as read. Nothing can be pressed until the login bonus begins: a
    /// page that opens before would know neither its presents nor the missions.
    /// </summary>
    IEnumerator FinishTutorial()
    {
        var unread = UserData.Instance.StoryState.AllStories.Where(static story => !story.IsAlreadyRead).ToArray();
        foreach (var story in unread)
            yield return ServerAccessManager.Instance.ReadStory(story.Category, story.StoryId, story.Id, null, null);
        TrackingService.SendTutorialCompletionEvent((int)eTutorialStep.End);
        yield return DayChange.Run(AfterTutorialAction);
        // The first login bonus has brought presents after the entry had looked for them.
        yield return LookForPresents();
    }

    Routine? LookForPresents() => ServerAccessManager.Instance.GetPresents("main", pageSize: 1, order: 1,
        reply => ShowPresentBox(reply.items.Length), null);
}
