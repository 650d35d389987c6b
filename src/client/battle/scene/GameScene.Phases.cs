using System.Collections;

namespace kvo.client.battle;

/// <summary>The beginning and the end of a battle, as the player sees them.</summary>
public sealed partial class GameScene
{
    // In steps: until header and footer appear, until the lanterns rise, from the decision until header and footer
    // disappear, and from the last banner to the results.
    const int HeaderFooterStartCallTime = 20;
    const int StartEffectCallTime = 23;
    const int HeaderFooterResultCallTime = 30;
    const int ResultConnectWaitLowestTime = 5;

    /// <summary>The stars appear while the banner of a victory is still shown.</summary>
    const int StarDelayFrames = 17;

    /// <summary>Frames from the first star until the last one has appeared. Then a tap closes the banner.</summary>
    const int StarFrames = 30;

    const int DefeatMusic = 1012;
    const float MusicFadeSeconds = 1f;

    static readonly eBattleMotionData[] Banners =
    [
        eBattleMotionData.Start, eBattleMotionData.Win, eBattleMotionData.EvaluationStar1,
        eBattleMotionData.EvaluationStar2, eBattleMotionData.EvaluationStar3, eBattleMotionData.Lose,
        eBattleMotionData.TimeUp,
    ];

    /// <summary>Shown over the field while a battle opens, behind its banner. Nothing waits for it.</summary>
    [Template] SceneObject m_startEffect = null!;

    /// <summary>Shown over the whole screen before the banner of a defeat.</summary>
    [Template] SceneObject m_defeatEffect = null!;

    /// <summary>Whether the player sees the field. The battle takes no step before that.</summary>
    bool m_isOpen;

    /// <summary>
    /// Loads the banners before the battle begins. A defeat's one follows the dark at once, and the stars appear on the
    /// banner of the victory.
    /// </summary>
    static IEnumerator LoadBanners()
    {
        var loads = Banners.Select(static banner =>
            GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(banner.GetPrefabPath())).ToList();
        foreach (var load in loads) yield return load;
    }

    void BeginOpening()
    {
        SoundManager.Instance.ChangeBgm(0);
        Reserve(HeaderFooterStartCallTime, () => StartRoutine(Open()));
        Reserve(StartEffectCallTime, () => StartRoutine(PlayOnce(m_startEffect.Copy(GetUICanvas(UICanvasType.Top)))));
    }

    IEnumerator Open()
    {
        yield return m_hud.Play(eGamePhase.Start.GetAnimationName());
        m_isOpen = true;
    }

    /// <summary>Shows the banner after which the battle begins.</summary>
    IEnumerator ShowStart()
    {
        yield return ShowMotion(eBattleMotionData.Start);
        yield return TellStory(Quest.BeforeStory, isBgmStop: true);
        SoundManager.Instance.PlaySe((int)ExtraDefine.Se.BattleStart);
        SoundManager.Instance.UpdateBgm(Quest.BgmId, 0f, null, isLoadOnly: false);
        Views.FlashCores();
        Views.WelcomeGuests();
    }

    internal void OnPhaseChanged(eGamePhase phase)
    {
        if (phase is not (eGamePhase.Victory or eGamePhase.Defeat)) return;

        m_hud.CancelSelectPlayer();
        WindowPageManager.Instance.CloseAllPage();
        ChangeGameSpeed(1);
        InputManager.Instance.CancelTouching();
        Reserve(HeaderFooterResultCallTime, () => StartRoutine(End(phase)));
    }

    IEnumerator End(eGamePhase phase)
    {
        yield return m_hud.Play(phase.GetAnimationName());
        if (phase == eGamePhase.Victory)
        {
            SoundManager.Instance.UpdateBgm(eBgm.BattleResult, 0f, null);
            float seen = Clock.UnscaledNow + (StarDelayFrames + StarFrames) * Clock.StepLength;
            bool IsTappedAway() => Clock.UnscaledNow >= seen && InputManager.IsTouchBegan;
            var stars = StartRoutine(ShowStars(IsTappedAway));
            yield return ShowMotion(phase.GetPhaseAction(), IsTappedAway);
            yield return stars;
        }
        else
        {
            SoundManager.Instance.StopAll(eSoundPlayerType.Bgm, MusicFadeSeconds);
            var effect = m_defeatEffect.Copy(GetUICanvas(UICanvasType.Top));
            // The lamp still burns if only the time is over.
            effect.Find("Light")!.IsActive = !Battle!.IsLostByTime;
            // The dark edges stay until the result hides the field, which would flash up between them otherwise. After
            // a recorded battle nothing hides it, and they lie behind the button that leads back.
            effect.Find("Edges")!.SetParent(GetUICanvas(UICanvasType.Main));
            yield return PlayOnce(effect);
            yield return ShowMotion(Battle!.IsLostByTime ? eBattleMotionData.TimeUp : phase.GetPhaseAction());
            SoundManager.Instance.UpdateBgm(DefeatMusic, 0f, null, isLoadOnly: false);
        }
        Reserve(ResultConnectWaitLowestTime, () => StartRoutine(FinishAfterStory(phase)));
    }

    IEnumerator FinishAfterStory(eGamePhase phase)
    {
        if (phase == eGamePhase.Victory) yield return TellStory(Quest.AfterStory, isBgmStop: false);
        Finish(phase);
    }

    IEnumerator ShowStars(Func<bool> isTappedAway)
    {
        yield return WaitFrames(StarDelayFrames);
        yield return ShowMotion(eBattleMotionData.EvaluationStar1 + Battle!.Evaluation - 1, isTappedAway);
    }

    /// <summary>
    /// Plays a banner over the field, equally large on every map. Ends with its last frame, or at once when its
    /// template is missing.
    /// </summary>
    /// <param name="isTappedAway">Asked once a frame; true ends the banner early.</param>
    IEnumerator ShowMotion(eBattleMotionData motion, Func<bool>? isTappedAway = null)
    {
        SceneObject? shown = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(motion.GetPrefabPath(),
            template => shown = template?.Copy(Object));
        if (shown == null) yield break;

        var camera = Camera.Main!;
        shown.Place.Position = camera.Place.Position with { Z = SortLayer.GetDepth(SortLayer.Type.CanvasUITop) };
        shown.Place.LocalScale = cCameraUtl.GetCameraAdjuster(camera)!.GetOrthographicRateScale();
        yield return PlayOnce(shown, isTappedAway);
    }

    /// <summary>
    /// Plays an object's animation once, also while the battle stands still, and removes the object afterwards.
    /// </summary>
    static IEnumerator PlayOnce(SceneObject shown, Func<bool>? isTappedAway = null)
    {
        var timeline = TimelineDrawObject.Create(shown)!;
        timeline.AddMode(TimelineDrawObject.Mode.AutoDestroy | TimelineDrawObject.Mode.IgnoreTimeScale);
        timeline.SetFixedUpdateFlag(false);
        timeline.Play();
        while (Life.IsAlive(shown))
        {
            if (isTappedAway?.Invoke() == true) shown.Destroy();
            yield return null;
        }
    }
}
