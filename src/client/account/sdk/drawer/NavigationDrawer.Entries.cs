namespace Vantor.Sdk;

/// <summary>The entries of the side menu: the platform's services and other games.</summary>
public sealed partial class NavigationDrawer
{
    const double SecondsBetweenTaps = 1;
    const int MostAttempts = 3;
    const string GuestGrade = "1";

    [Template] Button menuButton = null!;
    [Template] Button gameStoreButton = null!;
    [Template] Button myGamesButton = null!;
    [Template] Button communityButton = null!;
    [Template] Button settingsButton = null!;
    [Template] Button tosButton = null!;
    [Template] Button inquiryButton = null!;
    [Template] Button informationButton = null!;
    [Template] SceneObject recommendedGamesSectionHeader = null!;
    [Template] List<Button> recommendedGameButtons = [];

    bool? _isGuest;

    /// <summary>Asks the platform whether the player is a guest, until the answer is no.</summary>
    public Observable<bool> GetGuestPlayStateAsObservable() => Observable.Defer(() => _isGuest == false
        ? Observable.Return(false)
        : RestApiHelper.Request.GetMyProfile(null).OnGameThread().Select(profile =>
        {
            bool isGuest = profile.GetFirstEntry()?.grade == GuestGrade;
            _isGuest = isGuest;
            return isGuest;
        }));

    void BindEntries()
    {
        Open(gameStoreButton, SdkPlugin.OpenGameStore);
        Open(communityButton, SdkPlugin.OpenCommunity);
        Open(tosButton, SdkPlugin.OpenTermsOfServiceView);
        Open(informationButton, SdkPlugin.OpenInformation);
        OpenForMembers(myGamesButton, SdkPlugin.OpenMyGames);
        OpenForMembers(settingsButton, () => Own(SdkPlugin.OpenSettingsViewAsObservable().Subscribe()));
        OpenForMembers(inquiryButton, () => Own(SdkPlugin.OpenInquiryViewAsObservable().Subscribe()));

        var community = SdkPlugin.communityInfo;
        communityButton.Interactable = community.available;
        if (community.available) updateCommunityButtonLabel(community.title);
    }

    void updateCommunityButtonLabel(string? label) =>
        communityButton.Object.Find<TextLabel>("Text")?.Text = label ?? "";

    void Open(Button button, Action open)
    {
        double next = 0;
        button.Click.Add(() =>
        {
            if (Clock.RealNow < next) return;

            next = Clock.RealNow + SecondsBetweenTaps;
            EndDrag();
            open();
        });
    }

    /// <summary>
    /// Opens an entry for members. Guests are invited to become members instead. Taps are ignored while the platform is
    /// asked.
    /// </summary>
    void OpenForMembers(Button button, Action open)
    {
        bool isAsking = false;
        button.Click.Add(() =>
        {
            if (isAsking) return;

            isAsking = true;
            Own(GetGuestPlayStateAsObservable().Subscribe(isGuest =>
            {
                EndDrag();
                if (isGuest) SdkPlugin.OpenUpgradeDialogForGuest();
                else open();
            }, _ => isAsking = false));
        });
    }

    void AskForGames() => Own(SdkPlugin.nativeBridge.GetRecommendedGamesAsObservable()
        .Retry(MostAttempts, static _ => true).Subscribe(ShowGames, static _ => { }));

    void ShowGames(List<RecommendedGame> games)
    {
        recommendedGamesSectionHeader.IsActive = games.Count > 0;
        for (int i = 0; i < recommendedGameButtons.Count; i++)
        {
            var button = recommendedGameButtons[i];
            button.Object.IsActive = i < games.Count;
            if (i >= games.Count) continue;

            var game = games[i];
            button.Object.GetBelow<TextLabel>()!.Text = game.title ?? "";
            button.Click.Add(() => SdkPlugin.nativeBridge.OpenRecommendedGame(game.appId));
        }
    }
}
