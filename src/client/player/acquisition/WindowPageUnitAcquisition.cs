using System.Collections;

namespace kvo.client.player;

/// <summary>
/// Presents units that the player has received, one after the other. Code that gives units to the player calls <see
/// cref="Open"/>, and continues in the callback. <c>WindowPageUnitAcquisition.Stage.cs</c> contains the methods that
/// the template's timeline calls.
/// </summary>
public sealed partial class WindowPageUnitAcquisition : WindowCreatePage
{
    const string PagePath = "UI/Common/Common_UnitAcquisition.prefab";
    const int FadeFrames = 6;
    const float DarkSeconds = 0.2f;

    [Template] TimelinePlayer m_playable = null!;
    [Template] SceneObject m_skipButton = null!;

    /// <summary>Shown while another unit follows.</summary>
    [Template] SceneObject m_skipAllButton = null!;

    /// <summary>How many seconds a unit is shown that the player had before. Such a unit doesn't speak.</summary>
    [Template] float m_acquiredWaitTime = 1.8f;

    (cIconKeysDataUnit Icon, bool IsNew)[] m_units = [];
    Action? m_finishCallback;

    /// <summary>Whether the timeline is running. It ends by itself, or when the player skips it.</summary>
    bool m_isEventPlaying;

    /// <summary>Whether the player has skipped the present unit, perhaps while it was still loading.</summary>
    bool m_skiped;
    bool m_skipedAll;
    bool m_staysDark;

    /// <param name="getUnitInvIds">The rewards, each with whether it is new to the player. Those that aren't units are
    /// ignored.</param>
    /// <param name="skipAcquired">Whether units are left out that the player had before.</param>
    /// <param name="orderInLayer">The order of the figure beside the name, if the template has one.</param>
    /// <param name="finishCallback">Called when the page has closed and the screen is bright again, or at once if the
    /// page can't be shown or the player leaves the tab while it loads.</param>
    /// <param name="staysDark">Whether the screen is still dark at the end. The callback has to brighten it.</param>
    public static void Open(IEnumerable<(cIconKeysData Icon, bool IsNew)> getUnitInvIds, bool skipAcquired,
        int orderInLayer, Action? finishCallback, bool staysDark = false) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageUnitAcquisition>(PagePath, page =>
        {
            page.m_staysDark = staysDark;
            page.Setup(getUnitInvIds, skipAcquired, orderInLayer, finishCallback);
            page.OpenInFront();
        }, ignoreIfStateChanged: true, dropped: finishCallback);

    /// <summary>Leads on to the next unit.</summary>
    public void OnSkipButton() => (m_skiped, m_isEventPlaying) = (true, false);

    public void OnSkipAllButton()
    {
        m_skipedAll = true;
        OnSkipButton();
    }

    void Setup(IEnumerable<(cIconKeysData Icon, bool IsNew)> getUnitInvIds, bool skipAcquired, int orderInLayer,
        Action? finishCallback)
    {
        m_units =
        [
            .. getUnitInvIds.Where(entry => entry.Icon is cIconKeysDataUnit && (entry.IsNew || !skipAcquired))
                .Select(static entry => ((cIconKeysDataUnit)entry.Icon, entry.IsNew)),
        ];
        m_skipAllButton.IsActive = m_units.Length > 1;
        m_orderInLayer = orderInLayer;
        m_finishCallback = finishCallback;
        m_fadeImageDrawObject.Setup();
        // The presentation has to continue even if the page is hidden meanwhile.
        AddFinishOpenFunction(() => SceneChanger.Instance.StartInScene(ActionJoin()));
        SetBackAction(() =>
        {
            // Quick presses of Escape close one page after another, so a double one would skip the next unit as well.
            if (m_isEventPlaying && !PointerSystem.Current.LastClick.IsDouble) OnSkipButton();
            return true;
        });
    }

    void OpenInFront()
    {
        var pages = WindowPageManager.Instance;
        var back = pages.CreateEmptyWindow<WindowEmptyPage>("BackContent");
        pages.OpenPage(back, WindowPageManager.Adjunct.None, WindowPageController.ParentType.Main);
        AddFinishCloseFunction(back.Close);
        pages.OpenPage(this, WindowPageManager.Adjunct.None, WindowPageController.ParentType.UnitDetail);
    }

    IEnumerator ActionJoin()
    {
        var presentation = SceneChanger.Instance.StartInScene(PresentAll())!;
        // The page closes after an error as well, because nothing else could close it.
        while (presentation.IsRunning) yield return null;

        EndAll();
    }

    IEnumerator PresentAll()
    {
        yield return LoadCharacterTemplate();
        for (int i = 0; i < m_units.Length && !m_skipedAll; i++)
        {
            var (icon, isNew) = m_units[i];
            bool isLast = i == m_units.Length - 1;
            m_skipAllButton.IsActive = !isLast;
            yield return Present((PlayerData)icon.UnitData, isNew);
            EndUnit(isLast);
        }
    }

    IEnumerator Present(PlayerData unit, bool isNew)
    {
        yield return PrepareStage(unit, isNew);
        m_isEventPlaying = true;
        m_playable.Stop();
        m_playable.Play();
        // A unit that was skipped while it loaded is complete as it leaves.
        if (m_skiped) m_playable.Finish();
        while (m_isEventPlaying) yield return null;

        if (!m_skiped) yield return PlayVoice(unit, isNew);
    }

    IEnumerator PlayVoice(PlayerData unit, bool isNew)
    {
        if (!isNew)
        {
            // Skipping also ends this wait.
            for (float left = m_acquiredWaitTime; left > 0f && !m_skiped; left -= Clock.FrameTime) yield return null;
            yield break;
        }
        bool isSpeaking = true;
        var voice = SoundManager.Instance.PlayVoice(unit.ResourceId, (int)unit.SdCharaDrawIllust, eVoiceType.Join,
            () => isSpeaking = false);
        while (isSpeaking && !m_skiped) yield return null;

        voice.Stop(0f);
    }

    void EndUnit(bool isLast)
    {
        // The last unit stays visible until the screen has gone dark. The others leave in the white flash of the next.
        if (!isLast && !m_skipedAll)
        {
            ClearStage();
            m_fadeImageDrawObject.SetColor(Color.White);
        }
        m_skiped = false;
    }

    void EndAll()
    {
        m_skipButton.IsActive = false;
        CanvasCoverManager.Instance.FadeScreen(FadeFrames, fadeout: false,
            () => CanvasManager.Instance.StartRoutine(CloseInTheDark()));
    }

    IEnumerator CloseInTheDark()
    {
        yield return Wait.Seconds(DarkSeconds);

        AddFinishCloseFunction(() =>
        {
            if (m_staysDark) m_finishCallback?.Invoke();
            else CanvasCoverManager.Instance.FadeScreen(1, fadeout: true, m_finishCallback);
        });
        ClearStage();
        Close();
    }
}
