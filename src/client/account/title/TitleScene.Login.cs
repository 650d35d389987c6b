using System.Collections;

namespace kvo.client.account;

/// <summary>From the tap on the title to the home.</summary>
public sealed partial class TitleScene
{
    /// <summary>
    /// True from the tap on the title until a page needs the player's answer or the next scene begins. A second tap
    /// must not start a second login.
    /// </summary>
    bool m_isOnTheWay;

    void StartLogin()
    {
        if (UserData.Instance.MetaData != null || m_isOnTheWay) return;

        if (preReleaseAnnouncer.IsPreRelease)
        {
            StartRoutine(AskWhetherOpen());
            return;
        }
        var terms = new UseTerms();
        if (terms.NeedsUseTermsConfirmation)
            terms.ShowUseTermsConfirmationPopup(() => GoOn(LoginProcess()));
        else GoOn(LoginProcess());
    }

    /// <summary>
    /// Runs a part of the way into the game. After an error the title begins again, because it accepts no more taps.
    /// </summary>
    void GoOn(IEnumerator part)
    {
        StartRoutine(Watch());

        IEnumerator Watch()
        {
            var routine = StartRoutine(part)!;
            while (routine.IsRunning) yield return null;
            if (!routine.IsDone) StartOver();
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
        m_isOnTheWay = true;
        yield return DamageNotice.Show();
        bool isReady = true;
        if (ClientCredential.IsLocked)
        {
            LoginFile.SayLocked();
            isReady = false;
        }
        else if (!ClientCredential.Exists() && !accountDeleter.HasDeleted)
            yield return KnownPlayer.Offer(m_lastPlayer, result => isReady = result);
        if (!isReady)
        {
            m_isOnTheWay = false;
            yield break;
        }
        bool isLoggedIn = false;
        yield return CanvasCoverManager.Instance.Cover(TitleLoad.Login(result => isLoggedIn = result));
        if (isLoggedIn) yield return StartAction();
        else m_isOnTheWay = false;
    }

    IEnumerator StartAction()
    {
        cWindowFirstDownload? page = null;
        yield return WindowPageManager.Instance.CreateWindowAsync<cWindowFirstDownload>(
            "UI/Title/Title_FirstDownload.prefab",
            created => page = created, ignoreIfStateChanged: true);
        if (page == null)
        {
            m_isOnTheWay = false;
            yield break;
        }
        yield return GeneralResourceLoader.Instance.GetDownloadSize((sizeText, count) =>
        {
            if (count < 1)
            {
                page.Object.Destroy();
                GoOn(StartSetup());
                return;
            }
            page.SetBackAction(static () => true);
            page.Setup(sizeText, StartDownload);
            page.OpenAsDialog();
        });
    }

    void StartDownload()
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Download, true);
        GoOn(ExecDownload(() =>
        {
            mCloseSceneFunctionList.Add(
                static () => CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Download, false));
            GoOn(StartSetup());
        }));
    }

    static IEnumerator ExecDownload(Action callBack)
    {
        CanvasCoverManager.Instance.UpdateDownloadBar(0f, 1f, cMessageExpand.GetText(eMessage.DOWNLOAD_WAITING));
        SoundManager.Instance.UpdateBgm(eBgm.Download, 0f, null);
        yield return GeneralResourceLoader.Instance.DownloadUpdateAsset(callBack, (done, total) =>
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
