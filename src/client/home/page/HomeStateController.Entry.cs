using System.Collections;

namespace kvo.client.home;

/// <summary>
/// Each entry is one of three: a step of the tutorial, the first one of a game day, which brings the login bonus, or an
/// ordinary one. The loading cover stays up until it is over.
/// </summary>
public sealed partial class HomeStateController
{
    static readonly Dictionary<eTutorialStep, (eHomeStateData Tab, eMessage Message)> TutorialTabs = new()
    {
        [eTutorialStep.Trans_Quest4] = (eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_4_FOOTER),
        [eTutorialStep.Trans_Gacha] = (eHomeStateData.Gacha, eMessage.TUTORIAL_GACHA_FOOTER),
        [eTutorialStep.Trans_Deck] = (eHomeStateData.Deck, eMessage.NONE),
        [eTutorialStep.Trans_Quest5] = (eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_5_FOOTER),
    };

    [Template] Carousel m_topRightBannerCarousel = null!;
    [Template] SceneObject m_topRightBannerSource = null!;
    bool m_isNewsLoading;
    bool m_hasAnyNotViewNews;
    bool m_isActiveNewsLoadingCover;

    protected override IEnumerator ActLoadingStart()
    {
        // Nobody waits for this call, and nobody hears when it fails.
        ServerAccessManager.Instance.VisitHome(null, null, ignoreError: true);
        m_isNewsLoading = true;
        m_newsDataRepository.UpdateAsync(OnNewsLoadEnd, _ => OnNewsLoadEnd(null));

        SetupShopSales();
        ShowHomeCharacter();
        ShowSubMenuNum();
        ShowBanners(m_topRightBannerCarousel, m_topRightBannerSource, BannerLocation.HomeTopRight);

        bool isOrdinary = false;
        if (!TutorialStepAction())
        {
            isOrdinary = !ClientTime.IsDayChangeDue;
            if (!isOrdinary) yield return DayChange.Run(AfterTutorialAction);
        }
        Footer?.SetStoryAttention();
        yield return LookForPresents();
        yield return UserData.Instance.ServerAccessTryGetShopSpecialFavors(requireSyncNow: false);
        SetupShopSpecialFavor();
        SetupMissions();
        SetupBingoButton();
        if (isOrdinary) StartRoutine(AfterEnterHomeFlow(EnterType.Usually));
    }

    /// <summary>Lets the home unit hear who it is.</summary>
    void ShowHomeCharacter() => UserData.Instance.UpdateHomeUnit();

    void OnNewsLoadEnd(INewsDataRepository? news)
    {
        m_isNewsLoading = false;
        if (m_isActiveNewsLoadingCover)
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, false);
        m_isActiveNewsLoadingCover = false;
        if (news != null && IsAlive) ShowNoticeNum([.. news.GetNewsDataList()]);
    }

    /// <summary>Shows the banners of a place. That happens once in a scene's life.</summary>
    void ShowBanners(Carousel carousel, SceneObject source, BannerLocation location)
    {
        if (carousel.ContentCount > 0) return;

        carousel.Object.IsActive = false;
        m_bannerDataRepository.UpdateAsync(banners =>
        {
            IBannerData[] shown = [.. banners.GetBannerDataList().Where(banner => banner.Location == location)];
            if (shown.Length == 0) return;

            carousel.Object.IsActive = true;
            BannerList.Show(carousel, source, shown, isDoubled: shown.Length == 2, FollowBanner);
        }, null);
    }

    /// <summary>
    /// Lets the tutorial lead on from here. When it does (true), nothing else wants the player's attention.
    /// </summary>
    bool TutorialStepAction()
    {
        var tutorial = TutorialManager.Instance;
        if (tutorial.IsEndTutorial) return false;

        if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Last_Home)
        {
            WindowPageHelp.OpenUnasked(tutorial.TUTORIAL_LAST_HELP_ID,
                () => CanvasManager.Instance.StartRoutine(FinishTutorial()));
            return true;
        }
        if (!TutorialTabs.TryGetValue(tutorial.CurrentTutorialStep, out var next)) return false;

        tutorial.FooterAttractCover(next.Tab, next.Message);
        return true;
    }

    /// <summary>
    /// Ends the tutorial: all its stories count as read. The routine ends when the player leaves the page.
    /// </summary>
    IEnumerator FinishTutorial()
    {
        foreach (
            var story in UserData.Instance.StoryState.AllStories.Where(static story => !story.IsAlreadyRead).ToArray())
            yield return ServerAccessManager.Instance.ReadStory(story.Category, story.StoryId, story.Id, null, null);
        TrackingService.SendTutorialCompletionEvent((int)eTutorialStep.End);
        yield return DayChange.Run(AfterTutorialAction);
        // The first login bonus came after the entry had looked.
        yield return LookForPresents();
    }

    Routine? LookForPresents() => ServerAccessManager.Instance.GetPresents("main", pageSize: 1, order: 1,
        reply => ShowPresentBox(reply.items.Length), null);
}
