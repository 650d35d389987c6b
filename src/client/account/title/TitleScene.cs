/*
 * Clears the last player's session and leads through a chain of screens, each of which starts the
 * next by a callback or a routine. ActStart does the clearing and loading, and CompleteSceneChange
 * begins the chain with the logo. OnSplashScreenEnd then asks for the current state of the game,
 * shows the sound notice and plays the film. The end of the film opens the title page, whose
 * buttons call back into this class. The back button finds out from openingMovie and
 * m_titlePageObject which stage is showing.
 */
using System.Collections;

namespace kvo.client.account;

/// <summary>
/// The title. It is the first scene, and the one to which the game returns when it can't continue. It always begins
/// with the logo, followed by the sound notice, the film and the title screen.
/// </summary>
public sealed partial class TitleScene : BaseScene
{
    const string MoviePath = "res/movie/opening.mp4";
    const int SoundNoticeOrder = CanvasOrder.AboveMain;

    cWindowTitle? m_titlePageObject;
    /// <summary>
    /// Steps that the login leaves for the end of the scene, such as lowering a cover. ActClose
    /// runs them in the order they were added, and empties the list so that none runs twice.
    /// </summary>
    readonly List<Action> mCloseSceneFunctionList = [];
    readonly AccountDeleter accountDeleter = new();
    readonly PreReleaseAnnouncer preReleaseAnnouncer = new();
    SceneObject? openingMovie;

    public override ePreloadType PreloadType => ePreloadType.Title;
    public override bool BeginsDark => true;

    public override void CompleteSceneChange()
    {
        ServerAccessManager.Instance.ClearTasks();
        CanvasCoverManager.Instance.ResetAllCover();
        base.CompleteSceneChange();
        ShowSplashScreen(() => StartRoutine(OnSplashScreenEnd()), 0, ["UI/Title/Title_CompanyLogo.prefab"]);
    }

    protected override IEnumerator ActStart()
    {
        // A reply that comes now would bring the last player back, and the title would let nobody in.
        ServerAccessManager.Instance.ClearTasks();
        UserData.Instance.Clear();
        // The old token may be unusable, and would prevent every further login.
        Configuration.LogIn(accessToken: null, password: null);
        ClientTime.ClearTimestamps();
        HomeScene.BackHomeData = null;
        TemporaryData.Instance.CheckQuestClear();
        // The title's own music only begins after the logo and the notice.
        SoundManager.Instance.ChangeBgm(0);
        yield return NeededContent.LoadFolder("UI/Title");
        yield return GeneralResourceLoader.Instance.Preload(cPreloadResourceList.PreloadResources);
        yield return SoundManager.Instance.SetupBase();
    }

    protected override void ActClose()
    {
        foreach (var action in mCloseSceneFunctionList) action();
        mCloseSceneFunctionList.Clear();
    }

    protected override bool ActOnBackFunction()
    {
        // After the player has tapped to enter, the title can't be left any more.
        if (WindowPageManager.Instance.BackAction() || IsOnTheWay) return true;

        // Back counts as a tap on the film while that is there, and asks about quitting once the
        // title page exists. Between these stages it does nothing.
        if (Life.IsAlive(openingMovie)) openingMovie.Get<Button>()?.Press();
        else if (m_titlePageObject != null)
            WindowPopupPage.Ask(eMessage.COMMON_HOME_APP_CLOSE, Global.ApplicationQuit);
        return true;
    }

    /// <summary>
    /// Calls itself with the next index after each logo. With one path, index 0 shows the logo and
    /// index 1 calls completed.
    /// </summary>
    void ShowSplashScreen(Action completed, int cnt, IReadOnlyList<string> paths)
    {
        if (cnt >= paths.Count)
        {
            completed();
            return;
        }
        WindowPageManager.Instance.CreateWindowAsync<cWindowLogo>(paths[cnt], logo =>
        {
            logo.SetBackAction(static () => true);
            StartRoutine(OpenSplashScreen(logo, () => ShowSplashScreen(completed, cnt + 1, paths)));
        }, ignoreIfStateChanged: true);
    }

    static IEnumerator OpenSplashScreen(cWindowLogo logo, Action callBack)
    {
        WindowPageManager.Instance.OpenPage(logo, WindowPageController.ParentType.Main);
        // Fading out removes the dark cover and fading in brings it back, so the logo is opened
        // and closed in the dark.
        yield return CanvasCoverManager.Instance.FadeOutScreenAsync(null);

        bool isShowing = true;
        // The callback has to be set before the count starts, as the loop below ends only through
        // it.
        logo.Setup(() => isShowing = false);
        logo.StartCount();
        while (isShowing) yield return null;

        yield return CanvasCoverManager.Instance.FadeInScreenAsync(null);
        logo.Close();
        callBack();
    }

    IEnumerator OnSplashScreenEnd()
    {
        TrackingService.Start();
        yield return DataBaseManager.Instance.PreloadBeforeTitle();
        // The title page needs both answers: the pre-release state decides whether its buttons
        // show, and the version is printed on it.
        yield return preReleaseAnnouncer.UpdateStatus(null);
        yield return ServerAccessManager.Instance.GetAssetBundleVersion(reply => cConstData.AbVer = reply.ab_version);
        // A request that has finally failed is leading the player to a new title already.
        if (SceneChanger.Instance.IsChanging) yield break;

        BundleStock.Instance.ClearFileList();
        yield return CanvasCoverManager.Instance.FadeOutScreenAsync(null);
        yield return InitSoundOptionDialog();
        yield return PlayMovie();
    }

    IEnumerator InitSoundOptionDialog()
    {
        // The routine goes on only when the popup calls end, which keeps the film from starting
        // behind the notice.
        yield return Wait.ForEnd(end => WindowMessagePopupManager.OpenSoundWarning(SoundNoticeOrder, end, popup =>
        {
            if (popup.Object.Find("WindowBase/Bottom/Center") is { } center)
            {
                center.IsActive = true;
                center.Find<TextLabel>("Image")?.Text = "<indent=-6%><cspace=-3>オ<cspace=-1>プ<cspace=-5>シ<cspace=-6>ョン";
                // The options get an order ten above that of the notice, so that they open over
                // it.
                center.Get<Button>()?.Click.Add(static () => cWindowTitle.OpenOption(SoundNoticeOrder + 10));
            }
            popup.SetBackAction(() =>
            {
                // Back takes the same way as the button, because the wait above needs its end.
                popup.OnDecideButton();
                return true;
            });
            popup.OpenAsDialog();
        }));
    }

    IEnumerator PlayMovie()
    {
        openingMovie = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>("UI/Title/DrawMovie.prefab", template =>
        {
            if (template != null)
                openingMovie = template.Copy(Object.Find("UICanvas") ?? GetUICanvas(UICanvasType.Main));
        });
        // If the prefab can't be loaded or has no DrawMovie, the title opens at once instead of
        // waiting for a film that never ends.
        if (openingMovie?.Get<DrawMovie>() is not { } movie)
        {
            EndMovie();
            yield break;
        }
        movie.SetURL(ClientSettings.AssetHost + MoviePath);
        movie.OnClick = EndMovie;
        movie.Play();
    }

    /// <summary>
    /// DrawMovie calls this after its fade and stops itself afterwards. Clearing the field only
    /// keeps the back button from pressing the old film.
    /// </summary>
    void EndMovie()
    {
        StartRoutine(OpenTitleBase());
        openingMovie = null;
    }

    IEnumerator OpenTitleBase()
    {
        yield return WindowPageManager.Instance.CreateWindowAsync<cWindowTitle>("UI/Title/Title_Base.prefab", page =>
        {
            m_titlePageObject = page;
            WindowPageManager.Instance.OpenPage(page, WindowPageController.ParentType.Main);
            // This call only loads the music; the one after the page has been created starts it.
            SoundManager.Instance.UpdateBgm(eBgm.Title, 0f, null, isLoadOnly: true);
            page.Setup(StartLogin, HomeWindowPageNews.OpenWithoutBanners, OpenCashClearPage, OpenCooperation,
                OpenAccountDeletionPopup, !preReleaseAnnouncer.IsPreRelease);
            // CloseMenu returns false when no menu is open, and back then goes on to the question
            // about quitting.
            page.SetBackAction(page.CloseMenu);
        }, ignoreIfStateChanged: false);
        SoundManager.Instance.UpdateBgm(eBgm.Title, 0f, null);
    }
}
