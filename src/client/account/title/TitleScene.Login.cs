using System.Collections;

namespace kvo.client.account;

/// <summary>From the tap on the title to the home.</summary>
public sealed partial class TitleScene
{
    /// <summary>From the player's consent to the next scene, or until the player has to tap the title again.</summary>
    Routine? m_way;

    /// <summary>Whether the player is entering or has entered. A second tap must not start a second login.</summary>
    bool IsOnTheWay => m_way is { IsRunning: true } || UserData.Instance.MetaData != null;

    void StartLogin()
    {
        if (IsOnTheWay) return;

        if (preReleaseAnnouncer.IsPreRelease)
        {
            StartRoutine(AskWhetherOpen());
            return;
        }
        var terms = new UseTerms();
        if (terms.NeedsUseTermsConfirmation)
            terms.ShowUseTermsConfirmationPopup(Enter);
        else Enter();
    }

    /// <summary>Lets the player in. After an error the title begins again, as its covers may still be up.</summary>
    void Enter()
    {
        m_way = StartRoutine(Watch());

        IEnumerator Watch()
        {
            var login = StartRoutine(LoginProcess())!;
            while (login.IsRunning) yield return null;
            if (!login.IsDone) StartOver();
        }
    }

    /// <summary>
    /// Asks whether the game is open. It continues when the question is over, because its cover would lie above the
    /// next page.
    /// </summary>
    IEnumerator AskWhetherOpen()
    {
        Action? goOn = null;
        yield return preReleaseAnnouncer.UpdateStatus(isPreRelease =>
            goOn = isPreRelease ? () => preReleaseAnnouncer.OpenDialog(null) : StartLogin);
        goOn?.Invoke();
    }

    IEnumerator LoginProcess()
    {
        yield return DamageNotice.Show();
        bool isLoggedIn = false;
        yield return CanvasCoverManager.Instance.Cover(TitleLoad.Login(result => isLoggedIn = result));
        if (isLoggedIn) yield return StartAction();
    }

    IEnumerator StartAction()
    {
        cWindowFirstDownload? page = null;
        yield return WindowPageManager.Instance.CreateWindowAsync<cWindowFirstDownload>(
            "UI/Title/Title_FirstDownload.prefab",
            created => page = created, ignoreIfStateChanged: true);
        if (page == null) yield break;

        string size = "";
        int count = 0;
        yield return GeneralResourceLoader.Instance.GetDownloadSize((text, number) => (size, count) = (text, number));
        if (count < 1) page.Object.Destroy();
        else
        {
            yield return Wait.ForEnd(end =>
            {
                page.SetBackAction(static () => true);
                page.Setup(size, end);
                page.OpenAsDialog();
            });
            yield return StartDownload();
        }
        yield return StartSetup();
    }

    /// <summary>Downloads under a cover that stays until the scene closes.</summary>
    IEnumerator StartDownload()
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Download, true);
        mCloseSceneFunctionList.Add(
            static () => CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Download, false));
        yield return ExecDownload();
    }

    static IEnumerator ExecDownload()
    {
        CanvasCoverManager.Instance.UpdateDownloadBar(0f, 1f, cMessageExpand.GetText(eMessage.DOWNLOAD_WAITING));
        SoundManager.Instance.UpdateBgm(eBgm.Download, 0f, null);
        yield return GeneralResourceLoader.Instance.DownloadUpdateAsset(null, (done, total) =>
            CanvasCoverManager.Instance.UpdateDownloadBar(done, total,
                cMessageExpand.GetText(eMessage.DOWNLOAD_RUNNING, done, total)));
    }

    IEnumerator StartSetup()
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingText, true);
        bool isLoaded = false;
        yield return TitleLoad.LoadInitData(null);
        yield return TitleLoad.LoadUserData(result => isLoaded = result);
        if (!isLoaded || UserData.Instance.MetaData is not { } player)
        {
            // The change of scenes would take the reason away before the player has read it.
            while (ServerAccessManager.Instance.IsAsking) yield return null;
            StartOver();
            yield break;
        }
        var texts = player.PlayerText;
        if (string.IsNullOrEmpty(texts.Name) && !string.IsNullOrEmpty(player.Nickname))
            yield return ServerAccessManager.Instance.UpdateSocialUserText("player.name", player.Nickname, null, null);
        if (string.IsNullOrEmpty(texts.Bio))
            yield return ServerAccessManager.Instance.UpdateSocialUserText(
                "player.bio", cMessageExpand.GetText(eMessage.PROFILE_USUAL_BIO), null, null);
        // The cover stays until the screen is dark, as the title would flash up otherwise. Only a question needs light.
        if (TutorialSkipper.CanSkip) LowerCover();
        else mCloseSceneFunctionList.Add(LowerCover);

        bool isSkipped = false;
        yield return TutorialSkipper.AskTutorialSkip(skip => isSkipped = skip);
        if (isSkipped) yield return TutorialSkipper.Skip();
        UntoldStory.TellRemembered(static () =>
        {
            if (!TutorialManager.Instance.MoveNextScene()) MoveHome();
        });

        static void LowerCover() =>
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingText, false);
    }

    /// <summary>
    /// Begins again at the title and lowers all covers, because a player whose state is incomplete can't play.
    /// </summary>
    static void StartOver()
    {
        CanvasCoverManager.Instance.ResetAllCover();
        if (!SceneChanger.Instance.IsChanging) SceneChanger.Instance.MoveScene(SceneType.Title);
    }

    static void MoveHome() => SceneChanger.Instance.MoveScene(SceneType.Home);
}
