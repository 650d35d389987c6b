namespace kvo.client.ui;

/// <summary>The motions with which pages and their parts come and go.</summary>
public enum FadeInOutMotion
{
    None = -1,
    PopUp_ScaleIn = 0,
    PopUp_ScaleOut = 1,
    Scene_LeftIn_Center = 2,
    Scene_LeftOut_Center = 3,
    Scene_RightIn_Center = 4,
    Scene_RightOut_Center = 5,
    Scene_FadeOut_Center = 6,
    Scene_FadeIn_Center = 7,
    Max = 8,
}

public static class MotionObjectExpand
{
    public static string GetPrefabPath(FadeInOutMotion motion) =>
        motion is > FadeInOutMotion.None and < FadeInOutMotion.Max ? $"Motion/MotionObject/UI_Com_{motion}.prefab" : "";
}

/// <summary>
/// Animates its object when it appears or disappears, with a motion that many templates share. It copies the motion's
/// template, puts the object into the copy, plays the motion, and puts the object back.
/// </summary>
public sealed class MotionObject : Component
{
    /// <summary>How many frames an appearing object waits for its pictures at most.</summary>
    const int MostFramesOfLoading = 5;

    [Template] FadeInOutMotion m_FadeInMotion = FadeInOutMotion.None;
    [Template] FadeInOutMotion m_FadeOutMotion = FadeInOutMotion.None;
    [Template] bool m_enabledRePlay;

    bool m_IsFinishDestroy;
    SceneObject? m_NowMotionObject;
    TimelinePlayer? m_Playable;
    AnimationClock? m_TimelineTimeUpdateMode;
    Action? m_PlayFinishFunction;

    /// <summary>
    /// A motion below a hidden object stands still, so it doesn't count as playing: nobody could wait for its end.
    /// </summary>
    public bool IsPlaying => Life.IsAlive(m_Playable) && m_Playable is { IsPlaying: true, Object.IsEffective: true };

    public void PlayFadeIn(Action? playFinishFunction)
    {
        Stop();
        m_PlayFinishFunction = playFinishFunction;
        Object.IsActive = true;
        Play(m_FadeInMotion);
    }

    /// <summary>
    /// Lets the motion begin when all pictures have loaded. Otherwise those of an object that is shown for the first
    /// time would appear on it one by one.
    /// </summary>
    public void WaitForPictures()
    {
        long last = Clock.Frame + MostFramesOfLoading;
        m_Playable?.Waits = () => Clock.Frame < last && GeneralResourceLoader.Instance.IsLoadingPictures;
    }

    public void PlayFadeOut(Action? playFinishFunction)
    {
        bool wasSeen = m_Playable is not { Waits: not null, Time: 0f };
        Stop();
        m_PlayFinishFunction = playFinishFunction;
        m_PlayFinishFunction += () => Object.IsActive = false;
        if (wasSeen) Play(m_FadeOutMotion);
        // The motion would begin with the whole object, although it still waited for its pictures.
        else Stop();
    }

    public void Stop()
    {
        if (m_NowMotionObject is { IsEffective: true }) RemoveMotion();
        var finish = m_PlayFinishFunction;
        m_PlayFinishFunction = null;
        finish?.Invoke();
    }

    /// <summary>Whether the object is removed at the end of a motion.</summary>
    public void SetFinishDestroyFlag(bool set) => m_IsFinishDestroy = set;

    public void SetMotionObjectParent(SceneObject? setParent) => (m_NowMotionObject ?? Object).SetParent(setParent);

    public void SetMotionObjectSiblingIndex(int siblingIndex) =>
        (m_NowMotionObject ?? Object).SiblingIndex = siblingIndex;

    /// <summary>The clock of later motions. Without it the template's own clock is used.</summary>
    public void SetTimelineTimeUpdateMode(AnimationClock mode) => m_TimelineTimeUpdateMode = mode;

    protected override void OnEnable()
    {
        if (m_enabledRePlay && m_NowMotionObject != null && Life.IsAlive(m_Playable)) m_Playable.Play();
    }

    void Play(FadeInOutMotion motion)
    {
        // Motions are loaded with the first scene. Waiting for one would show the page before it moves.
        if (GeneralResourceLoader.Instance.LoadAssetFromCache<SceneObject>(
            MotionObjectExpand.GetPrefabPath(motion)) is not { } template)
            return;

        RemoveMotion();
        int siblingIndex = Object.SiblingIndex;
        m_NowMotionObject = template.Copy(Object.Parent);
        m_NowMotionObject.IsActive = true;
        var control = m_NowMotionObject.Find("Control");
        m_Playable = control?.Get<TimelinePlayer>();
        if (m_Playable != null && m_TimelineTimeUpdateMode is { } clock) m_Playable.ClockKind = clock;
        Object.SetParent(m_Playable != null ? control : m_NowMotionObject);
        m_NowMotionObject.SiblingIndex = siblingIndex;
        if (m_Playable == null) return;

        m_Playable.Stopped += OnStopped;
        m_Playable.Play();
    }

    void OnStopped(TimelinePlayer player)
    {
        if (player != m_Playable) return;

        Stop();
        if (m_IsFinishDestroy) Object.Destroy();
    }

    void RemoveMotion()
    {
        if (m_NowMotionObject is not { } motion) return;

        m_NowMotionObject = null;
        m_Playable = null;
        int siblingIndex = motion.SiblingIndex;
        Object.SetParent(motion.Parent);
        Object.SiblingIndex = siblingIndex;
        motion.Destroy();
    }
}
