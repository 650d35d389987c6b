using System.Collections;

namespace kvo.client.player;

/// <summary>
/// Presents units that the player has received, one after the other: whoever hands out units calls <see cref="Open"/>
/// and goes on in the callback. <c>WindowPageUnitAcquisition.Stage.cs</c> holds what the template's timeline lets
/// happen.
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

    /// <summary>The seconds for which a unit is shown that the player had already. It has nothing to say.</summary>
    [Template] float m_acquiredWaitTime = 1.8f;

    (cIconKeysData Icon, bool IsNew)[] m_getUnitInvIds = [];
    bool m_skipAcquired;
    Action? m_finishCallback;
    cSoundPlayer? m_playingVoice;
    bool m_isVoicePlaying;

    /// <summary>Whether the timeline runs: until its end, or until the player skips it.</summary>
    bool m_isEventPlaying;

    /// <summary>
    /// Whether a skip lets the rest of the timeline run at once. After its end there is nothing left of it.
    /// </summary>
    bool m_isSkipFirstPhase = true;
    bool m_skiped;
    bool m_skipedAll;

    /// <param name="getUnitInvIds">The units that came, and whether the player hadn't had them. Whatever is no unit is
    /// left out.</param>
    /// <param name="skipAcquired">Leaves out whom the player had already.</param>
    /// <param name="orderInLayer">The order of the figure beside the name, where a template has one.</param>
    /// <param name="finishCallback">Comes when the page has closed and the screen is clear.</param>
    /// <param name="dropped">Comes instead if the player leaves the tab while the page loads.</param>
    public static void Open(IEnumerable<(cIconKeysData Icon, bool IsNew)> getUnitInvIds, bool skipAcquired,
        int orderInLayer, Action? finishCallback, Action? dropped = null) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageUnitAcquisition>(PagePath, page =>
        {
            page.Setup(getUnitInvIds, skipAcquired, orderInLayer, finishCallback);
            page.OpenInFront();
        }, ignoreIfStateChanged: true, dropped: dropped);

    public void OnSkipButton()
    {
        m_playingVoice?.Stop(0f);
        m_isVoicePlaying = false;
        if (m_isSkipFirstPhase) Clock.Scale = SkipSpeed;
        m_skiped = true;
        m_isEventPlaying = false;
    }

    public void OnSkipAllButton()
    {
        m_skipedAll = true;
        OnSkipButton();
    }

    void Setup(IEnumerable<(cIconKeysData Icon, bool IsNew)> getUnitInvIds, bool skipAcquired, int orderInLayer,
        Action? finishCallback)
    {
        m_getUnitInvIds = [.. getUnitInvIds];
        m_skipAcquired = skipAcquired;
        m_orderInLayer = orderInLayer;
        m_finishCallback = finishCallback;
        m_fadeImageDrawObject.Setup();
        // The page may be switched off meanwhile; the presentation goes on.
        AddFinishOpenFunction(() => CanvasManager.Instance.StartRoutine(ActionJoin()));
        SetBackAction(() =>
        {
            if (m_isEventPlaying) OnSkipButton();
            return true;
        });
    }

    void OpenInFront()
    {
        var pages = WindowPageManager.Instance;
        var back = pages.CreateEmptyWindow<WindowEmptyPage>("BackContent");
        pages.OpenPage(back, WindowPageManager.Adjunct.None, WindowPageController.ParentType.Main);
        AddFinishCloseFunction(back.Close);
        pages.SetPageParent(WindowPageController.ParentType.UnitDetail, SceneChanger.Instance.GetNowScene()
            .GetUICanvas(UICanvasType.TopUnitDetail));
        pages.OpenPage(this, WindowPageManager.Adjunct.None, WindowPageController.ParentType.UnitDetail);
    }

    IEnumerator ActionJoin()
    {
        (cIconKeysDataUnit Icon, bool IsNew)[] units =
            [.. m_getUnitInvIds.Where(entry => entry.Icon is cIconKeysDataUnit && (entry.IsNew || !m_skipAcquired))
            .Select(static entry => ((cIconKeysDataUnit)entry.Icon, entry.IsNew))];
        yield return LoadCharacterTemplate();
        for (int i = 0; i < units.Length && !m_skipedAll; i++)
        {
            var (icon, isNew) = units[i];
            bool isLast = i == units.Length - 1;
            m_skipAllButton.IsActive = !isLast;
            yield return Present((PlayerData)icon.UnitData, isNew);
            EndUnit(isLast);
        }
        EndAll();
    }

    IEnumerator Present(PlayerData unit, bool isNew)
    {
        m_skiped = false;
        yield return PrepareStage(unit, isNew);
        m_isEventPlaying = true;
        m_playable.Stop();
        m_playable.Play();
        while (m_isEventPlaying) yield return null;

        if (!m_skiped) yield return PlayVoice(unit, isNew);
    }

    IEnumerator PlayVoice(PlayerData unit, bool isNew)
    {
        if (!isNew)
        {
            // A skip ends this waiting as well.
            for (float left = m_acquiredWaitTime; left > 0f && !m_skiped; left -= Clock.FrameTime) yield return null;
            yield break;
        }
        m_isVoicePlaying = true;
        m_playingVoice = SoundManager.Instance.PlayVoice(unit.ResourceId, (int)unit.SdCharaDrawIllust, eVoiceType.Join,
            () => m_isVoicePlaying = false);
        while (m_isVoicePlaying) yield return null;

        m_playingVoice = null;
    }

    void EndUnit(bool isLast)
    {
        // The last one stays under the darkness that follows.
        if (!isLast && !m_skipedAll) ClearStage();
        m_playingVoice?.Stop(0f);
        m_playingVoice = null;
        m_isSkipFirstPhase = true;
        Clock.Scale = 1f;
    }

    void EndAll()
    {
        m_skipButton.IsActive = false;
        Clock.Scale = 1f;
        CanvasCoverManager.Instance.FadeScreen(FadeFrames, fadeout: false,
            () => CanvasManager.Instance.StartRoutine(CloseInTheDark()));
    }

    IEnumerator CloseInTheDark()
    {
        yield return Wait.Seconds(DarkSeconds);

        AddFinishCloseFunction(() => CanvasCoverManager.Instance.FadeScreen(1, fadeout: true, m_finishCallback));
        ClearStage();
        Close();
    }
}
